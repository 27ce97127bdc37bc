import { dayBefore, getLocalDayKey } from '@/lib/dayKey';
import type { QuestionResult } from '@/navigation/routes';
import { LocalDailyMissionsService } from '@/store/progress/LocalDailyMissionsService';
import { LocalExperienceService } from '@/store/progress/LocalExperienceService';
import { LocalStreakService } from '@/store/progress/LocalStreakService';
import { awardGameXP, type PlayedGame } from './gameAward';

jest.mock('@/platform/identity/identity', () => require('@/platform/testing/fakeIdentity'));

const answers = (...difficulties: number[]): QuestionResult[] =>
  difficulties.map((difficulty, id) => ({ id, difficulty: Math.abs(difficulty), isCorrect: difficulty > 0 }));

const game: PlayedGame = { gameId: 'zen_1', isFinished: true, results: answers(2, 2, 2), mode: 'game' };

async function readDays(count: number) {
  const days = [getLocalDayKey()];
  while (days.length < count) days.push(dayBefore(days.at(-1) ?? ''));
  await LocalStreakService.setCurrentStreak(days.slice(0, count));
}

beforeEach(() => localStorage.clear());

test.each<[string, number, Partial<PlayedGame>, number, number]>([
  ['the first game of the day', 0, { difficulty: 'medium', extraXP: 1 }, 71, 1],
  [
    'a streak, rounded up as it is stored',
    5,
    { difficulty: 'medium', results: answers(), extraXP: 40 },
    64,
    0,
  ],
  ['a hard tower with double XP', 7, { mode: 'tower', difficulty: 'hard', useMultiplier: true }, 250, 1],
  ['a game that was left', 0, { isFinished: false }, 6, 0],
  ['wrong answers only', 0, { results: answers(-5, -5) }, 40, 1],
  ['nothing played', 0, { isFinished: false, results: [] }, 0, 0],
])('%s', async (_, days, change, xp, step) => {
  await readDays(days);
  await expect(awardGameXP({ ...game, ...change })).resolves.toBe(step);
  await expect(LocalExperienceService.getCurrentExperience()).resolves.toBe(xp);
});

test('a second game of the day earns no mission bonus, and an event counts its own XP', async () => {
  await awardGameXP(game);
  await expect(awardGameXP({ ...game, gameId: 'zen_2', eventId: 3 })).resolves.toBe(0);
  await expect(LocalExperienceService.getCurrentExperience()).resolves.toBe(52);
  await expect(LocalExperienceService.getEventExperience(3)).resolves.toBe(6);
});

test('XP that cannot be stored holds nobody up', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(LocalExperienceService, 'addExperience').mockRejectedValue(new Error('full'));
  jest.spyOn(LocalDailyMissionsService, 'getMission').mockRejectedValue(new Error('full'));
  await expect(awardGameXP(game)).resolves.toBe(0);
});
