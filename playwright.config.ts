import { join } from 'node:path';
import { defineConfig } from '@playwright/test';

// "npm test" builds the app, starts its services, and says here how to reach them.
const { JOURNEYS_FOLDER, JOURNEYS_BROWSER, CI } = process.env;
if (!JOURNEYS_FOLDER || !JOURNEYS_BROWSER) throw new Error('Start the journeys with: npm test -- journeys');

export default defineConfig({
  testDir: 'journeys',
  // A slow machine needs more than the usual half minute for a whole game.
  timeout: 60_000,
  fullyParallel: true,
  workers: 4,
  forbidOnly: !!CI,
  outputDir: join(JOURNEYS_FOLDER, 'results'),
  reporter: [['list'], ['json', { outputFile: join(JOURNEYS_FOLDER, 'journeys.json') }]],
  expect: { timeout: 10_000 },
  use: {
    baseURL: 'http://app.localhost',
    viewport: { width: 412, height: 915 },
    locale: 'en-US',
    // The app jumps to the end of its motions then, so nothing has to wait for them.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
    launchOptions: JSON.parse(JOURNEYS_BROWSER),
  },
});
