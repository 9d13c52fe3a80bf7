import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, sep } from 'node:path';
import { expect, test } from 'vitest';
import { root } from './buildInput.ts';

/** What each folder may use besides itself; the first pattern that fits a file is its folder. */
const folders: [folder: RegExp, mayUse: RegExp][] = [
  [/^ui\//, /^$/],
  [/^platform\//, /^\.\.\/scripts\/buildInput/],
  [/^app\/data\//, /^app\/core\/config\//],
  [/^app\/locales\//, /^app\/core\/config\//],
  [/^app\/core\//, /^(ui|app\/(data|locales))\//],
  // The tables of tabs name screens of every subject.
  [/^app\/features\/home\/tabs\/\w+Tabs\.ts$/, /^app\/(core|features)\//],
  // Each screen has a folder, and so has what a subject shares: neither knows another screen.
  [/^app\/features\/[^/]+\/[^/]+\/?/, /^(ui|app\/(core|data|locales|features\/[^/]+\/shared))\//],
  // Artists see what fans see, and a frame around it; fans load nothing of the console.
  [
    /^app\/console\/(shell|[^/]+\/[^/]+)\/?/,
    /^(ui|app\/(core|data|locales|features\/[^/]+\/shared|console\/(shell|[^/]+\/shared)))\//,
  ],
  // It shows the tab bars of every tenant.
  [/^app\/gallery\//, /^(ui|app|\.\.\/tenants)\//],
  // What starts the application and puts its page together.
  [/^app\//, /^(ui|app)\//],
];

const aliases: Record<string, string> = { '~': 'app', 'morvel-ui': 'ui', 'morvel-app': 'app', 'morvel-platform': 'platform' };

/** The path of an imported file, from the packages' folder; undefined for a library. */
function resolveImport(file: string, name: string) {
  if (name.startsWith('.')) return join(dirname(file), name).split(sep).join('/');
  const [first = '', ...rest] = name.split('/');
  return aliases[first] && [aliases[first], ...rest, ''].join('/');
}

/** Imports of every kind, those that only tests and lazy screens use too. */
const imports = /(?:\bfrom\s*|\bimport\s*\(?\s*|\bvi\.mock\(\s*)'([^']+)'/g;

const packages = join(root, 'packages');
const files = readdirSync(packages, { recursive: true, encoding: 'utf8' })
  .map((path) => path.split(sep).join('/'))
  .filter((path) => /(?<!\.d)\.tsx?$/.test(path) && !path.includes('node_modules'));

const uses = files.flatMap((file) =>
  [...readFileSync(join(packages, file), 'utf8').matchAll(imports)].flatMap(([, name = '']) => {
    const target = resolveImport(file, name);
    return target ? [{ file, target }] : [];
  }),
);

test('every folder uses only what lies below it', () => {
  expect(files.length).toBeGreaterThan(1000);

  const violations = uses.filter(({ file, target }) => {
    const [folder, mayUse] = folders.find(([pattern]) => pattern.test(file)) ?? [];
    const [own = ''] = folder?.exec(file) ?? [];
    return !target.startsWith(own) && !mayUse?.test(target);
  });
  expect(violations.map(({ file, target }) => `${file} uses ${target}`)).toEqual([]);
});

/** A folder of the shell, or what fans or artists do with one thing, such as "features/gachas". */
const subjectOf = (path: string) => /^app\/((?:core|features|console)\/[^/]+)\//.exec(path)?.[1];

/** Tests of the shell may also use the folders above it. */
const isTestOfCore = (path: string) => /^app\/core\/.*\.test\.tsx?$/.test(path);

test('no subjects use each other in a cycle', () => {
  // From a subject to those that it uses, each with a file that does so.
  const dependencies = new Map<string, Map<string, string>>();
  for (const { file, target } of uses) {
    if (isTestOfCore(file)) continue;
    const [from, to] = [subjectOf(file), subjectOf(target)];
    if (from && to && from !== to) dependencies.set(from, (dependencies.get(from) ?? new Map()).set(to, file));
  }
  expect(dependencies.size).toBeGreaterThan(10);

  const visited = new Set<string>();
  function findCycle(subject: string, path: string[]): string[] | undefined {
    if (path.includes(subject)) return [...path.slice(path.indexOf(subject)), subject];
    if (visited.has(subject)) return undefined;
    for (const next of dependencies.get(subject)?.keys() ?? []) {
      const cycle = findCycle(next, [...path, subject]);
      if (cycle) return cycle;
    }
    visited.add(subject);
    return undefined;
  }

  const cycle = [...dependencies.keys()].reduce<string[] | undefined>(
    (found, subject) => found ?? findCycle(subject, []),
    undefined,
  );
  const steps = cycle
    ?.slice(1)
    .map((to, index) => `${cycle[index]} uses ${to}, in ${dependencies.get(cycle[index] ?? '')?.get(to)}`);
  expect(steps ?? []).toEqual([]);
});
