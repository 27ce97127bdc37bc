import type { Language } from '../contract/common';
import {
  type Field,
  fieldsOf,
  type Line,
  listOf,
  type Picture,
  partsOf,
  pictureOf,
  type Report,
  wholeNumber,
} from './lines';

export interface Entry<Name extends string> {
  line: Line;
  slug: string;
  id: number;
  picture?: Picture;
  texts: Record<Language, { title: string; description: string }>;
  fields: Partial<Record<Name, Field>>;
}

function textOf(field: Field | undefined, language: Language, heading: Line, report: Report) {
  const [title = '', description = '', ...rest] = listOf(field?.value ?? '', '|');
  if (!title || !description || rest.length > 0) {
    report(field?.line ?? heading, `expected "${language}: title | description"`);
  }
  return { title, description };
}

/** Reads a file of many short entries, each under "## slug"; all have an id and both languages, most a picture. */
export function entriesOf<Name extends string>(
  lines: Line[],
  names: readonly Name[],
  report: Report,
): Entry<Name>[] {
  const { opening, parts } = partsOf(lines, /^## ([a-z0-9-]+)$/);
  for (const line of opening)
    if (line.text !== '') report(line, 'expected "## " and a name in small letters');
  return parts.map(({ name: slug, heading: line, lines: own }) => {
    const { id, picture, en, es, ...fields } = fieldsOf(own, ['id', 'picture', 'en', 'es', ...names], report);
    if (!id) report(line, `"${slug}" has no id`);
    return {
      line,
      slug,
      id: id ? wholeNumber(id, report) : 0,
      ...(picture && { picture: pictureOf(picture.value, picture.line, report) }),
      texts: { en: textOf(en, 'en', line, report), es: textOf(es, 'es', line, report) },
      fields: fields as Partial<Record<Name, Field>>,
    };
  });
}
