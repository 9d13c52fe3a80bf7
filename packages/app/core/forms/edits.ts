import { get, set } from 'react-hook-form';

/** Fields that only make sense together, by their names. */
export type FieldGroups = readonly (readonly string[])[];

/** A value with an id, such as a file, is one thing: half of one file joined to half of another would be neither. */
const isGroup = (value: unknown): value is Record<string, unknown> =>
  value instanceof Object && !Array.isArray(value) && !('id' in value);

/** The value as a field shows it: a typed "300" equals the stored 300, and an emptied text equals none. */
const written = (value: unknown) => (value instanceof Object ? JSON.stringify(value) : String(value ?? ''));

export const differs = (one: unknown, other: unknown) => written(one) !== written(other);

/** The names of the fields in which a form is no longer as it was `before`. */
export function editedFields(before: object, now: object, together: FieldGroups = []): string[] {
  function compare(was: unknown, is: unknown, place: readonly string[]): string[] {
    if (!isGroup(was) || !isGroup(is)) return differs(was, is) ? [place.join('.')] : [];
    return Object.keys({ ...was, ...is }).flatMap((name) => compare(was[name], is[name], [...place, name]));
  }
  const groups = together.filter((names) => names.some((name) => differs(get(before, name), get(now, name))));
  return [...compare(before, now, []), ...groups.flat()];
}

interface Edits<Values> {
  /** The version in which the form was edited, and what the form says now. */
  before: Values;
  now: Values;
  /** The names of the edited fields. Lists that a failed try has `sent` are kept as they are, others are joined row by row. */
  edited: Iterable<string>;
  sent: ReadonlySet<string>;
}

/** The `latest` version of a record, with what was edited in an older one. */
export function joinEdits<Values extends object>(latest: Values, { before, now, edited, sent }: Edits<Values>): Values {
  const joined = structuredClone(latest);
  for (const name of edited) {
    const [old, own, other] = [before, now, latest].map((version): unknown => get(version, name));
    const areLists = Array.isArray(old) && Array.isArray(own) && Array.isArray(other);
    set(joined, name, areLists && !sent.has(name) && differs(old, other) ? joinLists(old, own, other) : own);
  }
  return joined;
}

/** Of two edited lists, the joined one has the new rows of both, and none that was removed from either. */
function joinLists(old: unknown[], own: unknown[], other: unknown[]) {
  const isIn = (list: unknown[]) => (row: unknown) => list.some((each) => !differs(each, row));
  return [
    ...other.filter((row) => isIn(own)(row) || !isIn(old)(row)),
    ...own.filter((row) => !isIn(old)(row) && !isIn(other)(row)),
  ];
}
