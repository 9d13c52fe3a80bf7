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

/** The file that an import names, from the packages' folder; nothing for a library. */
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

  const strays = uses.filter(({ file, target }) => {
    const [folder, mayUse] = folders.find(([pattern]) => pattern.test(file)) ?? [];
    const [own = ''] = folder?.exec(file) ?? [];
    return !target.startsWith(own) && !mayUse?.test(target);
  });
  expect(strays.map(({ file, target }) => `${file} uses ${target}`)).toEqual([]);
});

/** A folder of the shell, or what fans or artists do with one thing, such as "features/gachas". */
const subjectOf = (path: string) => /^app\/((?:core|features|console)\/[^/]+)\//.exec(path)?.[1];

/** They may try a part of the shell together with what stands above it. */
const isTestOfCore = (path: string) => /^app\/core\/.*\.test\.tsx?$/.test(path);

test('no subjects use each other in a circle', () => {
  // From a subject to those that it uses, each with a file that does so.
  const arrows = new Map<string, Map<string, string>>();
  for (const { file, target } of uses) {
    if (isTestOfCore(file)) continue;
    const [from, to] = [subjectOf(file), subjectOf(target)];
    if (from && to && from !== to) arrows.set(from, (arrows.get(from) ?? new Map()).set(to, file));
  }
  expect(arrows.size).toBeGreaterThan(10);

  const isDone = new Set<string>();
  function findCircle(subject: string, way: string[]): string[] | undefined {
    if (way.includes(subject)) return [...way.slice(way.indexOf(subject)), subject];
    if (isDone.has(subject)) return undefined;
    for (const next of arrows.get(subject)?.keys() ?? []) {
      const circle = findCircle(next, [...way, subject]);
      if (circle) return circle;
    }
    isDone.add(subject);
    return undefined;
  }

  const circle = [...arrows.keys()].reduce<string[] | undefined>((found, subject) => found ?? findCircle(subject, []), undefined);
  const steps = circle
    ?.slice(1)
    .map((to, index) => `${circle[index]} uses ${to}, in ${arrows.get(circle[index] ?? '')?.get(to)}`);
  expect(steps ?? []).toEqual([]);
});
