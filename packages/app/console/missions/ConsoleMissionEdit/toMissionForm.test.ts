/*
 * Checks that opening a stored mission and saving it unchanged loses nothing. Each case runs a
 * stored mission through toMissionForm and then toMissionInput, and compares the input with what
 * was stored. The fixtures cover the kinds of content, both kinds of reward and check-in areas.
 */
import { expect, test } from 'vitest';
import { MissionType } from '~/data/types/schema.generated';
import type { ConsoleMissionBoxFragment } from '../shared/ConsoleMissions.generated';
import { toMissionInput } from '../shared/missionInput';
import { toMissionForm } from './toMissionForm';

const image = { __typename: 'Image' as const, uri: 'https://a/1.webp', path: null };
/**
 * Has a picture unless null is passed.
 */
const quiz = (answer: string | null, picture: typeof image | null = image) => ({
  __typename: 'QuizContent' as const,
  answer,
  image: picture,
});
const collected = {
  __typename: 'ItemCollectContent' as const,
  image,
  items: [{ __typename: 'CollectedItem' as const, itemId: 'i-1', requiredCount: 2 }],
};
/**
 * The outer id belongs to the reward, the inner one to the item; they differ so that a mix-up
 * shows.
 */
const item = { id: 'mission-1-item', item: { id: 'i-2', title: '星', issuedNumber: null, thumbnail: null } };
const ticket = { id: 'mission-1-ticket', count: 3, gachaTicketId: 't-1' };

/** The input that is sent when a mission is saved unchanged. */
const unchangedInput = (type: MissionType, content: object | null, more: object = {}) => {
  const stored = { title: '春', description: '何色？', startedAt: 1, expiredAt: null, reward: { item, gachaTicket: null } };
  // `more` is spread last so that a case can replace the reward or gpsData. The cast is needed
  // because `content` is typed only as an object.
  return toMissionInput(toMissionForm({ ...stored, type, content, gpsData: null, ...more } as ConsoleMissionBoxFragment));
};

// In the "no quiz" case the stored content still has a picture, but its answer is null. The
// expected image is therefore the same as for a quiz without a picture.
test.each([
  ['a quiz', MissionType.Quiz, quiz('緑'), { answer: '緑', image: { uri: image.uri } }],
  ['a quiz without a picture', MissionType.Quiz, quiz('緑', null), { answer: '緑', image: { uri: '' } }],
  ['no quiz', MissionType.Quiz, quiz(null), { answer: '', image: { uri: '' } }],
  [
    'items to collect',
    MissionType.ItemCollect,
    collected,
    { answer: '', image: { uri: '' }, items: [{ itemId: 'i-1', requiredCount: 2 }] },
  ],
  ['a tweet', MissionType.TwitterRetweet, null, { answer: '', image: { uri: '' } }],
])('%s comes back as it was stored', (_, type, stored, content) => {
  const input = unchangedInput(type, stored);
  expect(input).toMatchObject({ title: '春', type, startedAt: 1, expiredAt: null, content });
  // The reward has an id as well; the input needs the item's.
  expect(input.reward).toEqual({ item: { id: 'i-2' }, gachaTicket: null });
  // Without a check-in area the key must be absent, not null.
  expect(input).not.toHaveProperty('gpsData');
});

test('tickets stay the reward', () => {
  // The ticket reward's own id must not come back: toEqual fails on an additional key.
  const { reward } = unchangedInput(MissionType.Quiz, quiz('緑'), { reward: { item: null, gachaTicket: ticket } });
  expect(reward).toEqual({ item: null, gachaTicket: { gachaTicketId: 't-1', count: 3 } });
});

// The form holds the radius as text, so the number is converted twice on its way. Values such as
// 1005 and 12000 would show any rounding or lost digit.
test.each([200, 1005, 1500, 12_000])('an area of %i metres stays as large', (radius) => {
  const area = { latitude: 35.7, longitude: 139.8, approximateAddress: '芝', radius };
  expect(unchangedInput(MissionType.Quiz, quiz('緑'), { gpsData: area }).gpsData).toEqual(area);
});
