/*
 * Searches the source text of the app's features for payments whose mutation call lacks the word
 * requestId; none of that code is run. The test reads the .ts and .tsx files, findUnnamed takes
 * the mutations' names from their useMutation lines, and argumentsOf cuts out what each call
 * passes.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { root } from './buildInput.ts';

/** What stands between the brackets of each call of a function. */
function argumentsOf(name: string, text: string) {
  return [...text.matchAll(new RegExp(`(?<![\\w.])${name}\\(`, 'g'))].map(({ 0: { length }, index }) => {
    // Starts behind the opening bracket and ends one past its partner, hence end - 1 below: for
    // "pay(a(b))", end goes from 4 to 9 and the result is "a(b)".
    let end = index + length;
    for (let depth = 1; depth > 0 && end < text.length; end += 1) depth += text[end] === '(' ? 1 : text[end] === ')' ? -1 : 0;
    return text.slice(index + length, end - 1);
  });
}

/** The payments of a file whose mutation doesn't get the id that names the try. */
function findUnnamed(text: string) {
  const mutations = [...text.matchAll(/const \[(\w+).*\] = useMutation\(/g)].map(([, name = '']) => name);
  const callsIn = (part: string) => mutations.flatMap((name) => argumentsOf(name, part));
  // A payment whose own arguments call no mutation is judged by all mutation calls of its file.
  return argumentsOf('use(?:Payment|PayMembership)', text)
    .flatMap((payment) => (callsIn(payment).length ? callsIn(payment) : callsIn(text)))
    .filter((call) => !/\brequestId\b/.test(call));
}

test('each payment hands its request id to the mutation: without it, another try after a lost answer pays again', () => {
  const folder = join(root, 'packages/app/features');
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((path) =>
    /(?<!\.test|\.generated)\.tsx?$/.test(path),
  );
  const texts = files.map((file) => ({ file, text: readFileSync(join(folder, file), 'utf8') }));
  // Guards against an empty search: if the hook were renamed, the next check would pass with
  // nothing to look at.
  expect(texts.filter(({ text }) => text.includes('usePayment(')).length).toBeGreaterThan(4);
  expect(texts.filter(({ text }) => findUnnamed(text).length > 0).map(({ file }) => file)).toEqual([]);
});
