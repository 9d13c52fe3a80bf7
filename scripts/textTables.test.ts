import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { root } from './buildInput.ts';
import { namedTables } from './textTables.ts';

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

const listKeys = (table: Table): string[] =>
  Object.entries(table).flatMap(([key, text]) =>
    typeof text === 'string' ? [key] : listKeys(text).map((inner) => `${key}.${inner}`),
  );

/** Every text of a language as "namespace:key". */
function textsIn(language: string) {
  const folder = join(root, 'packages/app/locales', language);
  return readdirSync(folder).flatMap((file) =>
    listKeys(JSON.parse(readFileSync(join(folder, file), 'utf8'))).map((key) => `${file.replace('.json', '')}:${key}`),
  );
}

test('every text is there in both languages, but for those meant for one', () => {
  const [japanese, english] = [textsIn('ja'), textsIn('en')];
  expect(japanese.filter((text) => !english.includes(text))).toEqual(['label:myProfileEdit.avatarPathTitle']);
  expect(english.filter((text) => !japanese.includes(text))).toEqual([
    'consoleItems:stopSelling',
    'label:consolePostEdit.membershipAccessPermission',
    'ownedItemDetail:mission',
    'userItemDetail:mission',
  ]);
});
