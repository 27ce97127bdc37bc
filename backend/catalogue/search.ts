import { withoutTags } from './lists';

/** "Où est la TÉTE?" and "ou est la tete" hold the same words; ñ is a letter of its own, not an n. */
export function wordsOf(text: string): string[] {
  const folded = withoutTags(text)
    .normalize('NFC')
    .toLowerCase()
    .replace(/[^ñ]+/g, (part) => part.normalize('NFD').replace(/\p{M}/gu, ''));
  return folded.replace(/['’]/g, '').match(/[\p{L}\p{N}]+/gu) ?? [];
}

/** A typed word is the beginning of a word, or its plural. */
const isMeant = (typed: string) => {
  const singulars = ['s', 'es']
    .filter((end) => typed.endsWith(end))
    .map((end) => typed.slice(0, -end.length));
  return (word: string) => word.startsWith(typed) || singulars.includes(word);
};

/**
 * How well texts answer a search: 0 when each typed word stands in the first of them, more the further one has to
 * read, and nothing when one of the words is missing.
 */
export function rankOf(search: string, texts: (() => string[])[]): number | undefined {
  const typed = wordsOf(search);
  if (typed.length === 0) return search.trim() ? undefined : 0;
  const ranks = typed.map((word) => texts.findIndex((words) => words().some(isMeant(word))));
  return ranks.includes(-1) ? undefined : Math.max(...ranks);
}

export const isFound = (search: string | undefined, ...texts: string[]) =>
  rankOf(search ?? '', [() => wordsOf(texts.join(' '))]) !== undefined;
