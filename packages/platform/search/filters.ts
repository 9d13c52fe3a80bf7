/**
 * Decides whether a search record matches a filter text. `matchesFilter` has the text parsed into
 * groups of terms: every group must hold, and a group holds when one of its terms does. A term
 * compares a number or tests a field for equality, with the field found by its dotted path. Text
 * that can't be read throws an error instead of matching nothing, and a blank filter matches every
 * record.
 */
export type SearchRecord = Record<string, unknown> & { objectID: string };

/**
 * Follows a path such as "review.status" one name at a time. A missing step gives undefined for
 * the whole path instead of an error.
 */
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

function matchesTerm(record: SearchRecord, term: string): boolean {
  if (term.startsWith('NOT ')) return !matchesTerm(record, term.slice(4).trim());
  // Tries a numeric comparison first: "price < 100" gives the path "price", the operator "<" and
  // the number "100". An absent field becomes NaN, for which every comparison but "!=" is false.
  const [, path = '', operator = '', number = ''] = /^([\w.]+)\s*(<=|>=|!=|<|>|=)\s*(-?[\d.]+)$/.exec(term) ?? [];
  if (path) return comparisons[operator]?.(Number(read(record, path)), Number(number)) ?? false;
  const colon = term.indexOf(':');
  if (colon < 0) throw new Error(`filters: "${term}" can't be read`);
  const wanted = term
    .slice(colon + 1)
    .trim()
    .replace(/^"(.*)"$/, '$1');
  const value = read(record, term.slice(0, colon).trim());
  // A list matches if one of its elements does. Both sides are compared as text, so the boolean
  // true equals the word in "isPublished:true".
  return (Array.isArray(value) ? value : [value]).some((each) => String(each) === wanted);
}

/**
 * Splits a filter at AND, then at OR. Like the real service, it refuses OR beside AND without parentheses, and AND within them.
 */
function parseFilter(filter: string) {
  // Splitting ignores parentheses, so "(a AND b) OR c" falls into "(a" and "b) OR c". Neither is a
  // complete group, and the stray parenthesis gets the filter refused below.
  const groups = filter.split(' AND ');
  return groups.map((group) => {
    const [, alternatives] = /^\(([^()]*)\)$/.exec(group.trim()) ?? [];
    const terms = (alternatives ?? group).split(' OR ').map((term) => term.trim());
    // A plain "a OR b" passes, since it is the only group. Beside an AND, the same choice needs
    // its parentheses.
    if (alternatives === undefined && (/[()]/.test(group) || (groups.length > 1 && terms.length > 1)))
      throw new Error(`filters: "${filter}" mixes AND and OR without parentheses around each choice`);
    return terms;
  });
}

/** Whether a record matches a filter such as "isPublished:true AND (type:card OR price < 100)". */
export const matchesFilter = (record: SearchRecord, filter: string) =>
  !filter.trim() || parseFilter(filter).every((terms) => terms.some((term) => matchesTerm(record, term)));
