import { finishOnboarding, stored } from './support/start';
import { expect, test } from './support/test';

const questions = Array.from({ length: 6 }, (_, index) => ({
  id: index + 1,
  title: `Question number ${index + 1}?`,
  options: ['Right', 'Wrong one', 'Wrong two', 'Wrong three'],
  correctOption: 0,
  difficulty: 2,
}));

test('a game of Zen, from its intro to the last life, keeps what it earned', async ({ page, backend }) => {
  await backend.misbehave({
    path: '/user-questions/general',
    answer: { status: 200, body: { success: true, questions, total_questions: questions.length } },
  });
  await finishOnboarding(page);
  await page.clock.install();
  await page.goto('/');
  await expect(page.getByRole('tab')).toHaveCount(4);
  await page.evaluate(() => globalThis.appNavigation?.navigate('ZenIntroScreen'));
  await page.getByRole('button', { name: 'Skip introduction' }).click();
  await page.getByRole('radio', { name: /^Hard/ }).click();
  await page.getByRole('button', { name: 'Play' }).click();

  await page.getByRole('radio', { name: /Right$/ }).click();
  await page.clock.runFor(4_000);
  for (let lives = 4; lives >= 0; lives -= 1) {
    await expect(page.getByRole('heading', { name: `Question ${6 - lives}`, exact: true })).toBeVisible();
    await page.getByRole('radio', { name: /Wrong/ }).first().click();
    await page.clock.runFor(2_600);
    await page.getByRole('button', { name: /^No, continue/ }).click();
    await page.clock.runFor(300);
    await expect(page.getByRole('img', { name: `Lives counter: ${lives} out of 5` })).toBeVisible();
    await page.clock.runFor(2_400);
  }

  await expect(page.getByRole('heading', { name: /game summary/i })).toBeVisible();
  // One answer and the mission of the day, twice as much for a hard game.
  expect(await stored(page, '@user_experience')).toMatchObject({ totalExperience: 84 });
});
