export type SearchRecord = Record<string, unknown> & { objectID: string };

const read = (record: unknown, path: string): unknown =>
  path.split('.').reduce<unknown>((value, name) => (value as Record<string, unknown> | undefined)?.[name], record);

const comparisons: Record<string, (one: number, other: number) => boolean> = {
  '<=': (one, other) => one <= other,
  '>=': (one, other) => one >= other,
  '<': (one, other) => one < other,
  '>': (one, other) => one > other,
  '=': (one, other) => one === other,
  '!=': (one, other) => one !== other,
};

function meets(record: SearchRecord, term: string): boolean {
  if (term.startsWith('NOT ')) return !meets(record, term.slice(4).trim());
  const [, path = '', sign = '', number = ''] = /^([\w.]+)\s*(<=|>=|!=|<|>|=)\s*(-?[\d.]+)$/.exec(term) ?? [];
  if (path) return comparisons[sign]?.(Number(read(record, path)), Number(number)) ?? false;
  const cut = term.indexOf(':');
  if (cut < 0) throw new Error(`Unreadable filter "${term}".`);
  const wanted = term
    .slice(cut + 1)
    .trim()
    .replace(/^"(.*)"$/, '$1');
  const value = read(record, term.slice(0, cut).trim());
  return (Array.isArray(value) ? value : [value]).some((each) => String(each) === wanted);
}

/** Reads a filter without brackets: OR binds its neighbours first, so "a AND b OR c" is a and one of b and c. */
export function matchesFilter(record: SearchRecord, filter: string) {
  if (!filter.trim()) return true;
  return filter.split(' AND ').every((group) => group.split(' OR ').some((term) => meets(record, term.trim())));
}
