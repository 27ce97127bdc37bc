/** What stands before a quotation mark that opens; a tag in between doesn't count. */
const beforeOpening = '(^|[\\s(\\[|—–“‘-])((?:<[biu]>)*)';

const openingDouble = new RegExp(`${beforeOpening}"`, 'g');
/** Not the apostrophe of '90s. */
const openingSingle = new RegExp(`${beforeOpening}'(?!\\d)`, 'g');

/** Writers type straight quotes and apostrophes; readers see those of print. */
export const withPrintedQuotes = (text: string) =>
  text
    .replace(openingDouble, '$1$2“')
    .replaceAll('"', '”')
    .replace(openingSingle, '$1$2‘')
    .replaceAll("'", '’');
