/*
 * Checks how namespaces are found in source code, and compares the Japanese texts with the English
 * ones. Each language's JSON files are flattened into one map while the module loads, and the last
 * two tests only read these maps. Accepted differences stand in the expected lists, so a new one
 * fails, and so does an entry whose difference is gone.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { root } from './buildInput.ts';
import { namedTables } from './textTables.ts';

// A name counts only if `locales/ja` has a file for it, so these rows depend on the real files:
// "nobody" matches the pattern but is dropped, while "login:bonus" isn't inside a call of `t` at
// all.
test.each([
  ['its own namespace', `useTranslator('gachaDetail')`, ['gachaDetail']],
  ['several', `useTranslator(['passwordSettings', 'firebase'])`, ['passwordSettings', 'firebase']],
  ['one for a single text', `t('iOSOAuthMessage', { ns: 'integrations' })`, ['integrations']],
  ['one before a key', `t('wallet:title') + t(['ethers:errors.TIMEOUT', key])`, ['wallet', 'ethers']],
  ['the common one, which is always there', `useTranslator() + useTranslator('common')`, []],
  ['what only looks like one', `type === 'login:bonus' || useTranslator('nobody')`, []],
])('%s', (_, code, names) => {
  expect(namedTables(code)).toEqual(names);
});

interface Table {
  [key: string]: string | Table;
}

/**
 * With the prefix "ethers:", `{ errors: { TIMEOUT: 'Late' } }` becomes `['ethers:errors.TIMEOUT',
 * 'Late']`.
 */
const listTexts = (table: Table, prefix: string): [name: string, text: string][] =>
  Object.entries(table).flatMap(([key, text]) =>
    typeof text === 'string' ? [[prefix + key, text]] : listTexts(text, `${prefix}${key}.`),
  );

/** Every text of a language, by "namespace:key". */
function textsIn(language: string) {
  const folder = join(root, 'packages/app/locales', language);
  return new Map(
    readdirSync(folder).flatMap((file) =>
      listTexts(JSON.parse(readFileSync(join(folder, file), 'utf8')), `${file.replace('.json', '')}:`),
    ),
  );
}

const [japanese, english] = [textsIn('ja'), textsIn('en')];

test('every text is there in both languages, but for those meant for one', () => {
  // `toEqual` compares the order too: that of the files in the folder, then that of the keys
  // within each file.
  expect([...japanese.keys()].filter((name) => !english.has(name))).toEqual(['label:myProfileEdit.avatarPathTitle']);
  expect([...english.keys()].filter((name) => !japanese.has(name))).toEqual([
    'consoleItems:stopSelling',
    'label:consolePostEdit.membershipAccessPermission',
    'ownedItemDetail:mission',
    'userItemDetail:mission',
  ]);
});

test('a text names the same values in both languages; English adds a plural, and the points of what is free', () => {
  // Sorted, since word order differs between languages: "{{b}} of {{a}}" gives "{{a}},{{b}}". A
  // value used twice counts twice, and a text without values gives "undefined", which equals
  // another such text.
  const valuesOf = (text?: string) => String(text?.match(/\{\{.*?\}\}/g)?.sort());
  const differing = [...english].filter(([name, text]) => japanese.has(name) && valuesOf(text) !== valuesOf(japanese.get(name)));
  expect(differing.map(([name]) => name)).toEqual([
    'consoleMemberShip:plan',
    'storeItemDetail:confirmAcquiredItemContent',
    'storeItemDetail:confirmAcquireContent',
  ]);
});
