import type { Page } from '@playwright/test';

/** Whoever has tapped anywhere to go on rests before the next press counts. */
export const letFingersRest = (page: Page) => page.waitForTimeout(800);
