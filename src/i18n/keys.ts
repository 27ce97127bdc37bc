import type { english } from './en/table';

type Tree = typeof english;
type Plural = { readonly one: string; readonly other: string };
type Leaf = string | readonly string[] | Plural;

type PathsOf<Node, Prefix extends string = ''> = {
  [Key in keyof Node & string]: Node[Key] extends Leaf
    ? `${Prefix}${Key}`
    : PathsOf<Node[Key], `${Prefix}${Key}.`>;
}[keyof Node & string];

type At<Node, Path extends string> = Path extends `${infer Head}.${infer Rest}`
  ? Head extends keyof Node
    ? At<Node[Head], Rest>
    : never
  : Path extends keyof Node
    ? Node[Path]
    : never;

type PlaceholdersOf<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | PlaceholdersOf<Rest>
  : never;

type TextAt<Key extends TextKey> = At<Tree, Key>;

type ValuesFor<Text> = Text extends Plural
  ? { count: number } & Record<PlaceholdersOf<Text['other']>, string | number>
  : Record<PlaceholdersOf<Text>, string | number>;

/** Every path of the tables that leads to a text, a list of texts or a plural group. */
export type TextKey = PathsOf<Tree>;

/** The second argument of `t`: the values of the text's placeholders, when it has any. */
export type OptionsFor<Key extends TextKey> = keyof ValuesFor<TextAt<Key>> extends never
  ? []
  : [values: ValuesFor<TextAt<Key>>];

export type Translated<Key extends TextKey> =
  TextAt<Key> extends readonly string[] ? readonly string[] : string;
