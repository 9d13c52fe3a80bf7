import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, sep } from 'node:path';
import { expect, test } from 'vitest';
import { root } from './buildInput.ts';

/** What each room may use besides itself; the first pattern that fits a file is its room. */
const rooms: [room: RegExp, mayUse: RegExp][] = [
  [/^ui\//, /^$/],
  [/^platform\//, /^$/],
  [/^artwork\//, /^\.\.\/scripts\//],
  [/^app\/data\//, /^app\/core\/config\//],
  [/^app\/locales\//, /^$/],
  [/^app\/core\//, /^(ui|app\/(data|locales))\//],
  // The tables of tabs name screens of every area.
  [/^app\/features\/artist-community\/tabs\/\w+Tabs\.ts$/, /^app\/(core|features)\//],
  // Each screen is a room of its own, and so is what an area shares: neither knows another screen.
  [/^app\/features\/[^/]+\/[^/]+\/?/, /^(ui|app\/(core|data|locales|features\/[^/]+\/shared))\//],
  // Artists see what fans see, and a frame around it; fans load nothing of the console.
  [
    /^app\/console\/(shell|[^/]+\/[^/]+)\/?/,
    /^(ui|app\/(core|data|locales|features\/[^/]+\/shared|console\/(shell|[^/]+\/shared)))\//,
  ],
  // What starts the application, and the gallery of the kit.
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

test('every room uses only what lies below it', () => {
  const packages = join(root, 'packages');
  const files = readdirSync(packages, { recursive: true, encoding: 'utf8' })
    .map((path) => path.split(sep).join('/'))
    .filter((path) => /(?<!\.d)\.tsx?$/.test(path) && !path.includes('node_modules'));
  expect(files.length).toBeGreaterThan(1000);

  const strays = files.flatMap((file) => {
    const [room, mayUse] = rooms.find(([pattern]) => pattern.test(file)) ?? [];
    const [own = ''] = room?.exec(file) ?? [];
    const text = readFileSync(join(packages, file), 'utf8');
    return [...text.matchAll(imports)].flatMap(([, name = '']) => {
      const target = resolveImport(file, name);
      const isFine = target === undefined || target === '' || target.startsWith(own) || mayUse?.test(target);
      return isFine ? [] : [`${file} uses ${target}`];
    });
  });
  expect(strays).toEqual([]);
});
