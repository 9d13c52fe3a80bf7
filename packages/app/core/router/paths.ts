import { compile, type Key, type PathFunction, pathToRegexp } from 'path-to-regexp';

export type PathParams = Record<string, string | number>;

const fillers = new Map<string, PathFunction>();

/** Fills a pattern's parameters. Those that it doesn't have are dropped; one that it needs must not be empty. */
export function generatePath(pattern: string, params: PathParams = {}) {
  const fill = fillers.get(pattern) ?? compile(pattern, { encode: encodeURIComponent });
  fillers.set(pattern, fill);
  return fill(params);
}

const matchers = new Map<string, { pattern: RegExp; keys: Key[] }>();

/** The parameters of a path, or null when the pattern doesn't match all of it. Throws for a malformed escape. */
export function matchPath(pattern: string, pathname: string): Record<string, string> | null {
  let matcher = matchers.get(pattern);
  if (!matcher) {
    const keys: Key[] = [];
    matcher = { pattern: pathToRegexp(pattern, keys), keys };
    matchers.set(pattern, matcher);
  }
  const found = matcher.pattern.exec(pathname);
  if (!found) return null;
  const values = matcher.keys.map(({ name }, index) => [name, found[index + 1]] as const);
  return Object.fromEntries(values.flatMap(([name, value]) => (value === undefined ? [] : [[name, decodeURIComponent(value)]])));
}
