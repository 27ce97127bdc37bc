import type { Page } from '@playwright/test';
import { checkAccessibility } from './support/accessibility';
import { expect, smallPhone, tablet, test } from './support/test';

const english = { welcome: 'From curiosity to knowledge', next: 'Continue', home: 'Home' };
const spanish = { welcome: 'De la curiosidad al conocimiento', next: 'Continuar', home: 'Inicio' };
const light = 'rgb(241, 241, 241)';
const dark = 'rgb(15, 15, 15)';

const newcomers = [
  { who: 'an English phone', texts: english, background: light, device: { locale: 'en-GB' } },
  {
    who: 'a dark Spanish phone',
    texts: spanish,
    background: dark,
    device: { locale: 'es-ES', colorScheme: 'dark' },
  },
  {
    who: 'a small French phone',
    texts: english,
    background: light,
    device: { ...smallPhone, locale: 'fr-FR' },
  },
  { who: 'a dark tablet', texts: english, background: dark, device: { ...tablet, colorScheme: 'dark' } },
] as const;

/** The colour behind everything that the screen draws. */
const backgroundOf = (page: Page) =>
  page.evaluate(() => {
    const colours = document
      .elementsFromPoint(1, 1)
      .map((element) => getComputedStyle(element).backgroundColor);
    return colours.find((colour) => colour !== 'rgba(0, 0, 0, 0)');
  });

for (const { who, texts, background, device } of newcomers) {
  test.describe(() => {
    test.use(device);
    test(`a newcomer with ${who} is welcomed in their look and language, and only once`, async ({ page }) => {
      await page.goto('/');
      await expect(page.getByRole('heading', { name: texts.welcome })).toBeVisible();
      expect(await backgroundOf(page)).toBe(background);
      await checkAccessibility(page);

      await page.getByRole('button', { name: texts.next }).click();
      const home = page.getByRole('tab', { name: texts.home });
      await expect(home).toHaveAttribute('aria-selected', 'true');
      await page.reload();
      await expect(home).toBeVisible();
    });
  });
}
