import type { TextTables } from './tables.generated';

export type Namespace = keyof TextTables;

/** Groups are walked with dots; a dot inside one key belongs to it. */
type Leaves<Table> = {
  [Key in keyof Table & string]: Table[Key] extends string ? Key : `${Key}.${Leaves<Table[Key]>}`;
}[keyof Table & string];

type Table<Name extends Namespace> = Omit<TextTables[Name], 'default'>;

/** What a namespace answers to: its own keys and, where it lacks one, those of `common`. */
export type TextKey<Name extends Namespace> = Leaves<Table<Name>> | Leaves<Table<'common'>>;

type GroupKey<Name extends Namespace> = {
  [Key in keyof Table<Name> & string]: Table<Name>[Key] extends string ? never : Key;
}[keyof Table<Name> & string];

/** Values for the placeholders. A placeholder without one stays as written. */
export type TextValues = Record<string, unknown> & { ns?: never };

/** Looks texts up in one namespace; a key that it lacks does not compile. */
export interface Translate<Name extends Namespace = 'common'> {
  /** A key of another namespace. */
  <Other extends Namespace>(key: TextKey<Other>, values: Record<string, unknown> & { ns: Other }): string;
  /** Keys composed of data, which no type can know: the first that exists, or the last as it is. */
  (keys: readonly string[], values?: string | Record<string, unknown>): string;
  /** A whole group of texts. */
  <Key extends GroupKey<Name>>(key: Key): TextTables[Name][Key];
  // Last, since the compiler explains a misspelt key by the last one.
  (key: TextKey<Name>, values?: TextValues): string;
}
