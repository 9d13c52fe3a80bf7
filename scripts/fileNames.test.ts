import { execFileSync } from 'node:child_process';
import { expect, test } from 'vitest';
import { root } from './buildInput.ts';

test('no two files differ in case only: many disks would take one for the other', () => {
  const paths = execFileSync('git', ['ls-files'], { cwd: root, encoding: 'utf8' }).trim().split('\n');
  // Imports leave the ending out.
  const names = new Set(paths.map((path) => path.replace(/\.[^/]*$/, '')));
  const known = new Map<string, string>();
  const alike = [...names].filter((name) => {
    const other = known.get(name.toLowerCase());
    known.set(name.toLowerCase(), name);
    return other !== undefined;
  });
  expect(alike).toEqual([]);
});
