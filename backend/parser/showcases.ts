import { hasPrize } from '../../pictures/albums/albums';
import type { Language } from '../contract/common';
import { type Entry, entriesOf } from './entries';
import { type Line, listOf, type Report } from './lines';

export interface Prize {
  line: Line;
  id: number;
  /** Also names its drawing. */
  slug: string;
  names: Record<Language, string>;
}

/** An album of pictures that players win piece by piece. */
export interface Showcase {
  id: number;
  slug: string;
  texts: Entry<never>['texts'];
  prizes: Prize[];
}

function prizeOf(album: string, line: Line, report: Report): Prize[] {
  const [, id = '', name = '', rest = ''] = /^- ([1-9]\d{0,8}) ([a-z-]+) \| (.+)$/.exec(line.text) ?? [];
  const [en = '', es = '', ...more] = listOf(rest, '|');
  if (en && es && more.length === 0 && hasPrize(album, name))
    return [{ line, id: Number(id), slug: `${album}/${name}`, names: { en, es } }];
  report(
    line,
    name && !hasPrize(album, name)
      ? `there is no prize "${name}" drawn for "${album}"`
      : 'expected "- id drawing | English name | Spanish name"',
  );
  return [];
}

export const showcasesOf = (lines: Line[], report: Report): (Showcase & { line: Line })[] =>
  entriesOf(lines, [], report, { isDescribed: false, hasItems: true }).map(
    ({ line, id, slug, texts, items }) => ({
      line,
      id,
      slug,
      texts,
      prizes: items.flatMap((item) => prizeOf(slug, item, report)),
    }),
  );
