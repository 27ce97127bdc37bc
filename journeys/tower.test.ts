import { finishOnboarding, stored } from './support/start';
import { expect, test } from './support/test';

const questions = Array.from({ length: 5 }, (_, index) => ({
  id: index + 1,
  title: `Question number ${index + 1}?`,
  options: ['Right', 'Wrong one', 'Wrong two', 'Wrong three'],
  correctOption: 0,
  difficulty: 2,
}));

test('up to the second floor of the tower, where time runs out', async ({ page, backend }) => {
  await backend.misbehave({
    path: '/user-questions/general',
    answer: { status: 200, body: { success: true, questions, total_questions: questions.length } },
  });
  await finishOnboarding(page);
  await page.clock.install();
  await page.goto('/');
  await expect(page.getByRole('tab')).toHaveCount(4);
  await page.evaluate(() => globalThis.appNavigation?.navigate('KnowledgeTowerIntroScreen'));
  await page.getByRole('button', { name: 'Skip introduction' }).click();
  await page.getByRole('radio', { name: /^Easy/ }).click();
  await page.getByRole('button', { name: 'Play' }).click();

  await page.getByRole('dialog', { name: 'Floor 1' }).getByRole('button').click();
  await page.clock.runFor(800);
  for (let number = 1; number <= 5; number += 1) {
    await expect(page.getByRole('heading', { name: `Question ${number} of 5` })).toBeVisible();
    await page.getByRole('radio', { name: /Right$/ }).click();
    await page.clock.runFor(4_000);
  }
  await page.getByRole('dialog', { name: 'Floor 2' }).getByRole('button').click();
  await page.clock.runFor(800);
  await expect(page.getByRole('timer')).toBeVisible();
  await page.clock.runFor(30_000);
  await page.getByRole('button', { name: /^No, continue/ }).click();
  await page.clock.runFor(3_200);

  await expect(page.getByRole('heading', { name: /game summary/i })).toBeVisible();
  // Five answers, one floor and the mission of the day.
  expect(await stored(page, '@user_experience')).toMatchObject({ totalExperience: 70 });
});
