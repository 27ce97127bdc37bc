import type { MatchOutcome } from '../match/rematch';
import { createRematchTalk } from './rematchTalk';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** What the rival draws, one after the other: when to answer, whether to ask first, whether to vanish, whether to agree. */
function begin(outcome: MatchOutcome, ...draws: number[]) {
  const log: string[] = [];
  const talk = createRematchTalk({
    random: () => draws.shift() ?? 0.99,
    outcome,
    onWord: (word) => log.push(word),
    onRematch: () => log.push('rematch'),
  });
  talk.start();
  return { talk, log, phase: () => talk.state.get().phase };
}

const wait = (ms: number) => jest.advanceTimersByTime(ms);

test('a rival who is not asked leaves after ten seconds', () => {
  const { phase } = begin('win');
  wait(9_999);
  expect(phase()).toBe('idle');
  wait(1);
  expect(phase()).toBe('opponent_left');
});

test('a rival who asks waits ten seconds from then on, and one acceptance is one match', () => {
  const { talk, log, phase } = begin('win', 0.3, 0.5);
  wait(1420);
  expect(phase()).toBe('opponent_proposed');
  wait(9_999);
  talk.accept();
  talk.accept();
  wait(60_000);
  expect([phase(), ...log]).toEqual(['accepted', 'rematch']);
});

test.each<[string, MatchOutcome, number[], string[], string]>([
  [
    'who lost agrees more often',
    'loss',
    [0, 0.99, 0.5, 0.69],
    ['waiting', 'accepted', 'rematch'],
    'accepted',
  ],
  ['than who won', 'win', [0, 0.99, 0.5, 0.69], ['waiting', 'refused'], 'opponent_left'],
  ['after a tie', 'tie', [0, 0.99, 0.5, 0.59], ['waiting', 'accepted', 'rematch'], 'accepted'],
  ['or they are simply gone', 'tie', [0, 0.99, 0.07], ['waiting'], 'opponent_left'],
])('asked for another match: %s', (_, outcome, draws, words, end) => {
  const { talk, log, phase } = begin(outcome, ...draws);
  talk.propose();
  talk.propose();
  wait(60_000);
  expect([log, phase()]).toEqual([words, end]);
});

test('nobody is called back who took another way', () => {
  const { talk, log } = begin('loss', 0, 0.99, 0.5, 0);
  talk.propose();
  wait(1500);
  talk.stop();
  wait(60_000);
  expect(log).not.toContain('rematch');
});
