import { isRecord } from '@/store/documents/document';

const isAlike = (value: unknown, model: unknown) =>
  value !== null && typeof value === typeof model && Array.isArray(value) === Array.isArray(model);

const withoutGaps = (value: unknown) =>
  Array.isArray(value) ? value.filter((entry) => entry !== null && entry !== undefined) : value;

/** What the record lacks comes from `whole`. A null, and whatever has another form than its model, counts as absent. */
function complete(entry: object, whole: object, models: ReadonlyMap<string, unknown>) {
  const sound = Object.entries(entry).filter(([name, value]) =>
    models.has(name) ? isAlike(value, models.get(name)) : value !== null,
  );
  return { ...whole, ...Object.fromEntries(sound.map(([name, value]) => [name, withoutGaps(value)])) };
}

/** The fields that a record always has, each with what stands for a missing one. */
export type Whole<Item> = Omit<
  { [Name in keyof Item as undefined extends Item[Name] ? never : Name]: Item[Name] },
  'id'
>;

/** The fields that a record may have, each with an example of its form. */
type Examples<Item> = {
  [Name in keyof Item as undefined extends Item[Name] ? Name : never]-?: NonNullable<Item[Name]>;
};

/**
 * Reads the records of one kind out of answers, so that whoever shows them finds every text and every list in place,
 * and nothing of a form that would break a page. Entries that are no records are left out.
 */
export function createRecordReader<Item extends { id: number }>(
  whole: Whole<Item>,
  examples: Examples<Item>,
) {
  const models = new Map<string, unknown>(Object.entries({ ...examples, ...whole }));
  const read = (value: unknown): Item | undefined =>
    isRecord(value) && typeof value.id === 'number' ? (complete(value, whole, models) as Item) : undefined;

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
