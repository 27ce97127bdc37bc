import * as pages from '../pages';
import { isBuilt } from './builtPages';

jest.mock('../PlaceholderScreen', () => ({ PlaceholderScreen: () => null }));
jest.mock('../connection/NoConnectionScreen', () => ({ NoConnectionScreen: () => null }));
jest.mock('./TabNavigator', () => ({ TabNavigator: () => null }));

test.each(Object.entries(isBuilt))(
  '%s opens by itself as soon as there is more than a placeholder',
  (name, isOn) => {
    expect(isOn).toBe(name in pages);
  },
);
