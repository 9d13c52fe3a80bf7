/*
 * Checks the rules of the mission form and its conversion into the input for the server. The cases
 * start from one valid mission and change a part of it, so that an error can be traced to that
 * change. The rules run through `validate`, as a form's values would, and the expected messages
 * are Japanese.
 */
import { get } from 'react-hook-form';
import { beforeEach, expect, test } from 'vitest';
import { validate } from '~/core/forms/validate';
import { MissionType } from '~/data/types/schema.generated';
import { initI18n } from '~/locales/i18n';
import { type ConsoleMissionForm, missionRules, newMissionForm } from './missionForm';
import { toMissionInput } from './missionInput';

// Labels and error messages are translated, so the texts must be loaded before the rules are
// built.
beforeEach(() => initI18n());

/**
 * Passes all rules as it stands, which the case "everything" proves. Check-in is off here, so the
 * cases about an area have to switch it on.
 */
const filled: ConsoleMissionForm = {
  ...newMissionForm(MissionType.Quiz),
  title: '春',
  description: '何色？',
  content: { answer: '緑', image: { uri: '/tmp/1' } },
  reward: { item: { id: 'item-1' }, gachaTicket: null },
};
const pin = { latitude: 35.7, longitude: 139.8, approximateAddress: '芝' };
const checkIn = (radius: string) => ({ hasCheckIn: true, gpsData: { ...pin, radius } });
const noAnswer = { content: { answer: '', image: { uri: '/tmp/1' } } };
const noPicture = { content: { answer: '緑', image: { uri: '' } } };

test.each([
  ['everything', {}, ''],
  ['a title of 51 letters', { title: 'x'.repeat(51) }, 'title'],
  ['a description of 201 letters', { description: 'x'.repeat(201) }, 'description'],
  ['no answer', noAnswer, 'content.answer'],
  ['no answer, where none is wanted', { ...noAnswer, isNoQuiz: true }, ''],
  ['no picture', noPicture, 'content.image.uri'],
  ['no reward', { reward: { item: { id: '' }, gachaTicket: null } }, 'reward.item.id'],
  ['tickets as a reward', { reward: { item: null, gachaTicket: { gachaTicketId: 't', count: 1 } }, isGachaTicket: true }, ''],
  ['an area', checkIn('12\u2000km'), ''],
  ['a radius of nothing', checkIn('0\u2000\u2000km'), 'gpsData.radius'],
  ['no radius', checkIn(''), 'gpsData.radius'],
  [
    'an area without a pin',
    { hasCheckIn: true, gpsData: { ...pin, approximateAddress: '', radius: '1km' } },
    'gpsData.approximateAddress',
  ],
  ['half a date', { expiredAt: Number.NaN }, 'expiredAt'],
])('a mission with %s', (_, change, wrong) => {
  // The spread is shallow: a change replaces a whole top-level value. That is why `noAnswer`
  // repeats the image and `noPicture` the answer.
  const { errors } = validate(missionRules(), { ...filled, ...change }, 'ja');
  // Errors are nested like the form, so this counts top-level keys: an error in `content.answer`
  // counts as one, under `content`.
  expect(Object.keys(errors)).toHaveLength(wrong ? 1 : 0);
  if (wrong) expect(get(errors, wrong)).toHaveProperty('message');
});

test('a date that is half typed gets an error message for dates, a whole one stays a number', () => {
  const check = (startedAt: number) => validate(missionRules(), { ...filled, startedAt }, 'ja');
  expect(check(Number.NaN).errors.startedAt?.message).toBe('開始日時は有効な日時か秒数の形式を入力してください。');
  // The rule checks the value as a date but hands back the raw number, not a `Date`.
  expect(check(1_700_000_000_000).values).toMatchObject({ startedAt: 1_700_000_000_000 });
});

test('fans need not type the blank that a phone has left behind the answer', () => {
  const { values } = validate(missionRules(), { ...filled, content: { ...filled.content, answer: '緑 ' } }, 'ja');
  expect(values).toMatchObject({ content: { answer: '緑' } });
});

test('a quiz that was stored without a picture needs none', () => {
  // Only the picture becomes optional; the answer is still required.
  expect(validate(missionRules(false), { ...filled, ...noPicture }, 'ja').errors).toEqual({});
});

test.each([
  ['12\u2000km', 12_000],
  ['150km', 150_000],
  ['1.005', 1005],
  ['0.2', 200],
])('a radius of "%s" is %i metres', (radius, metres) => {
  // A text without a unit is in kilometres too. 1.005 times 1000 is slightly less than 1005 in
  // floating point, so the exact match holds only if the conversion rounds.
  expect(toMissionInput({ ...filled, ...checkIn(radius) }).gpsData).toEqual({ ...pin, radius: metres });
});

test('what is switched off is not sent, even if it was filled in', () => {
  // `filled` has check-in off, so the position given here must not appear in the input, while the
  // quiz is sent with empty texts.
  const input = toMissionInput({ ...filled, gpsData: { ...pin, radius: '5km' }, isNoQuiz: true });
  expect(input.content).toEqual({ answer: '', image: { uri: '' } });
  expect(input).not.toHaveProperty('gpsData');
});
