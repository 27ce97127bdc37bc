/** @jest-environment node */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { isBuilt } from './builtPages';

// Read, not imported: that would load the whole app.
const pages = readFileSync(join(__dirname, '../pages.ts'), 'utf8');

test.each(Object.entries(isBuilt))(
  '%s opens by itself as soon as there is more than a placeholder',
  (name, isOn) => {
    expect(isOn).toBe(new RegExp(`^(export \\{ |  |.* as )${name}\\b`, 'm').test(pages));
  },
);
