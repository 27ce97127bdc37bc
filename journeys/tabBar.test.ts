import { finishOnboarding } from './support/start';
import { expect, test } from './support/test';

test('every tab can be reached and opened with the keyboard alone', async ({ page }) => {
  await finishOnboarding(page);
  await page.goto('/');
  const tabs = page.getByRole('tab');
  await expect(tabs).toHaveCount(4);
  for (const tab of await tabs.all()) {
    await expect(async () => {
      await page.keyboard.press('Tab');
      await expect(tab).toBeFocused({ timeout: 1 });
    }).toPass({ intervals: [0] });
    await page.keyboard.press('Space');
    await expect(tab).toHaveAttribute('aria-selected', 'true');
  }
});
