import { expect, test } from 'vitest';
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
