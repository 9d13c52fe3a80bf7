import type { TextTables } from './tables.generated';

export type Namespace = keyof TextTables;

/** The keys of a table's texts. Those in groups are joined by dots; a key may also contain dots itself. */
type Leaves<Table> = {
  [Key in keyof Table & string]: Table[Key] extends string ? Key : `${Key}.${Leaves<Table[Key]>}`;
}[keyof Table & string];

type Table<Name extends Namespace> = Omit<TextTables[Name], 'default'>;

/** The keys of a namespace: its own and, as a fallback, those of `common`. */
export type TextKey<Name extends Namespace> = Leaves<Table<Name>> | Leaves<Table<'common'>>;

type GroupKey<Name extends Namespace> = {
  [Key in keyof Table<Name> & string]: Table<Name>[Key] extends string ? never : Key;
}[keyof Table<Name> & string];

/** Values for the placeholders. A placeholder without one stays as written. */
type TextValues = Record<string, unknown> & { ns?: never };

/** i18next's `t` with typed keys: one that the namespace lacks doesn't compile. */
export interface Translate<Name extends Namespace = 'common'> {
  /** A key of another namespace. */
  <Other extends Namespace>(key: TextKey<Other>, values: Record<string, unknown> & { ns: Other }): string;
  /** Keys computed from data, which can't be typed. Returns the text of the first that exists, else the last key itself. */
  (keys: readonly string[], values?: string | Record<string, unknown>): string;
  /** A whole group of texts. */
  <Key extends GroupKey<Name>>(key: Key): TextTables[Name][Key];
  // Last, since TypeScript's error for a misspelt key refers to the last overload.
  (key: TextKey<Name>, values?: TextValues): string;
}
