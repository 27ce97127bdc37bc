import { createCategorySearch } from './categorySearch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Step = string | number | 'key' | 'start' | 'failure';

/** Texts are typed, numbers are ms that pass. */
function asked(steps: readonly Step[]) {
  const queries: string[] = [];
  let hasFailed = false;
  const search = createCategorySearch({
    search: (text) => queries.push(text),
    showAll: () => queries.push('*'),
    hasFailed: () => hasFailed,
  });
  for (const step of steps) {
    if (typeof step === 'number') jest.advanceTimersByTime(step);
    else if (step === 'key') search.run();
    else if (step === 'start') search.start();
    else if (step === 'failure') hasFailed = true;
    else search.type(step);
  }
  return queries;
}

test.each([
  ['a pause after the last letter', ['a', 700, 'ar', 700, 'art', 799], []],
  ['which has to last', ['a', 700, 'ar', 700, 'art', 800], ['art']],
  ['the search key at once, and then nothing more', [' art ', 'key', 800, 'art', 800], ['art']],
  ['a word that was taken back', ['art', 500, '', 2000], []],
  ['an emptied field brings everything back at once', ['art', 800, '  '], ['art', '*']],
  ['a newer search while the last one is still running', ['art', 800, 'music', 800], ['art', 'music']],
  ['the search key also after a failure', ['art', 800, 'key', 'failure', 'key'], ['art', 'art']],
  ['a new start forgets what was typed', ['art', 800, 'mus', 'start', 800, 'art', 800], ['art', '*', 'art']],
])('the search of categories waits for %s', (_, steps, queries) => expect(asked(steps)).toEqual(queries));
