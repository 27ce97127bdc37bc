import { moveMonth, weeksOf } from './calendar';
import { nextGoal } from './goal';

/** Each painted day: "(" and ")" are the ends of its band, "?" a day that is still to be done. */
function painted(year: number, month: number, marked: string[], today: string) {
  return weeksOf({ year, month }, marked, today)
    .flat()
    .flatMap((day) => (day && day.state !== 'plain' ? [day] : []))
    .map(
      ({ date, state, startsBand, endsBand }) =>
        `${startsBand ? '(' : ''}${date}${state === 'pending' ? '?' : ''}${endsBand ? ')' : ''}`,
    )
    .join(' ');
}

test.each([
  ['days in a row join into one band', ['2026-03-03', '2026-03-04', '2026-03-05'], '2026-03-05', '(3 4 5)'],
  ['today waits apart from yesterday', ['2026-03-09', '2026-03-10'], '2026-03-11', '(9 10) (11?)'],
  ['a band goes on in the next month', ['2026-03-30', '2026-03-31', '2026-04-01'], '2026-04-01', '(30 31'],
  ['nothing marked', [], '2026-03-20', '(20?)'],
])('%s', (_, marked, today, expected) => expect(painted(2026, 2, marked, today)).toBe(expected));

test('weeks begin on Monday and hold the days of their month only', () => {
  const weeks = weeksOf({ year: 2026, month: 2 }, [], '2026-01-01');
  expect(weeks.map((week) => week.map((day) => day?.date ?? '-').join(' '))).toEqual([
    '- - - - - - 1',
    '2 3 4 5 6 7 8',
    '9 10 11 12 13 14 15',
    '16 17 18 19 20 21 22',
    '23 24 25 26 27 28 29',
    '30 31 - - - - -',
  ]);
});

test('months follow one another over the ends of a year', () => {
  expect(moveMonth({ year: 2026, month: 11 }, 1)).toEqual({ year: 2027, month: 0 });
  expect(moveMonth({ year: 2026, month: 0 }, -1)).toEqual({ year: 2025, month: 11 });
});

test.each([
  [0, 3],
  [3, 5],
  [6, 7],
  [7, 10],
  [365, 500],
  [999, 1000],
  [1000, 1010],
])('a streak of %d strives for %d', (days, goal) => expect(nextGoal(days)).toBe(goal));
