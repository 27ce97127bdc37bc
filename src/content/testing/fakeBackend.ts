type Answer = object | null | number | Promise<unknown>;

interface Asked {
  path: string;
  /** The query, or the body. */
  fields: Record<string, unknown>;
}

/**
 * Stands for the backend in tests of what reads it. `answers` holds for the beginning of a path what is answered
 * to it: a record, a status, or a promise of either; a function sees what was asked.
 */
export function fakeBackend(answers: Record<string, Answer | ((asked: Asked['fields']) => Answer)>) {
  const asked: Asked[] = [];

  globalThis.fetch = (async (url: string, { body }: { body?: string }) => {
    const { pathname, searchParams } = new URL(url);
    const fields = body ? JSON.parse(body) : Object.fromEntries(searchParams);
    asked.push({ path: pathname, fields });
    const found = Object.entries(answers).find(([path]) => pathname.startsWith(path))?.[1] ?? 404;
    const answer = await (typeof found === 'function' ? found(fields) : found);
    return typeof answer === 'number'
      ? { status: answer, statusText: 'Refused', text: async () => '' }
      : { status: 200, statusText: 'OK', text: async () => JSON.stringify(answer) };
  }) as unknown as typeof fetch;

  return {
    answers,
    /** What was asked at a path since the last look. */
    take(path: string) {
      const found = asked.filter((each) => each.path === path);
      for (const each of found) asked.splice(asked.indexOf(each), 1);
      return found.map(({ fields }) => fields);
    },
  };
}
