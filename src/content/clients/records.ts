import { isRecord } from '@/store/documents/document';

const isAlike = (value: unknown, model: unknown) =>
  value !== null && typeof value === typeof model && Array.isArray(value) === Array.isArray(model);

/** What the record lacks or holds in another form comes from `whole`, and a null counts as absent. */
function complete<Item extends object>(entry: object, whole: Partial<Item>): Item {
  const models = new Map<string, unknown>(Object.entries(whole));
  const sound = Object.entries(entry).filter(([name, value]) =>
    models.has(name) ? isAlike(value, models.get(name)) : value !== null,
  );
  return { ...whole, ...Object.fromEntries(sound) } as Item;
}

/** The fields that a record always has, each with what stands for a missing one. */
export type Whole<Item> = Omit<
  { [Name in keyof Item as undefined extends Item[Name] ? never : Name]: Item[Name] },
  'id'
>;

/**
 * Reads the records of one kind out of answers, so that whoever shows them finds every text and every list in place.
 * Entries that are no records are left out.
 */
export function createRecordReader<Item extends { id: number }>(whole: Whole<Item>) {
  const read = (value: unknown): Item | undefined =>
    isRecord(value) && typeof value.id === 'number'
      ? complete<Item>(value, whole as Partial<Item>)
      : undefined;

  return {
    /** One record, or undefined where there is none. */
    read,
    /** An answer with a list under `name`; one without it is as bad as no answer. */
    readList:
      <Name extends string>(name: Name) =>
      <Answer extends Record<Name, Item[]>>(answer: Answer): Answer => {
        const entries: unknown = isRecord(answer) ? answer[name] : undefined;
        if (!Array.isArray(entries)) throw new Error('No data received');
        return { ...answer, [name]: entries.map(read).filter((entry) => entry !== undefined) };
      },
  };
}
