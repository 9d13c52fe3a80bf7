/*
 * Gathers the files of the listed folders and fails with each name that equals an earlier one once
 * case is ignored.
 */
import { readdirSync } from 'node:fs';
import { extname, join } from 'node:path';
import { expect, test } from 'vitest';
import { root } from './buildInput.ts';

test('no two files differ in case only: many disks would take one for the other', () => {
  const folders = ['docs', 'e2e', 'packages', 'scripts', 'tenants'];
  const paths = folders.flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map((path) => join(folder, path)),
  );
  const files = paths.filter((path) => extname(path) && !path.includes('node_modules'));
  // Imports leave the ending out.
  const names = new Set(files.map((path) => path.replace(/\.[^/\\]*$/, '')));
  const known = new Map<string, string>();
  // The names in the set already differ, so an equal lower-case form means a difference in case:
  // after `ui/Menu`, `ui/menu` is reported.
  const alike = [...names].filter((name) => {
    const other = known.get(name.toLowerCase());
    known.set(name.toLowerCase(), name);
    return other !== undefined;
  });
  expect(alike).toEqual([]);
});
