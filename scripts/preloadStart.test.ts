/*
 * Compares the first sha256 hash in docs/production.md with that of startScript, so a changed
 * script fails here until the document names its new hash.
 */
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { root } from './buildInput.ts';
import { startScript } from './preloadStart.ts';

test("the documented policy lets the page's own script run", () => {
  const [, documented] = /'sha256-([^']+)'/.exec(readFileSync(join(root, 'docs/production.md'), 'utf8')) ?? [];
  expect(documented).toBe(createHash('sha256').update(startScript).digest('base64'));
});
