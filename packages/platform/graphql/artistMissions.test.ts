/*
 * Checks the life of a mission through a running platform: an artist creates, replaces, lists and
 * deletes missions, and a fan solves one. The tests share one valid form, `inputs`, and override
 * parts of it. Its image names an upload that is recorded again before each test, after the reset.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(async () => {
  await platform.control('reset');
  // `readMission` hands the image address to the upload storage, so a finished picture owned by
  // artist-1 must exist under this id. Recording it before the reset would lose it.
  const upload = { ownerId: 'artist-1', contentType: 'image/png', complete: true, file: 'question' };
  await platform.control('records', { type: 'Upload', id: 'tmp/question', set: upload });
});
afterAll(() => platform.close());

const inputs = {
  title: 'Spring',
  description: 'Which colour?',
  type: 'quiz',
  isPublished: true,
  content: { answer: 'green', image: { uri: '/tmp/question' } },
  reward: { item: { id: 'i-want' }, gachaTicket: null },
};
/**
 * Creating, updating and reading ask for the same fields, so their results can be compared
 * directly.
 */
const fields = '{ id noAnswer gpsData { radius } content { ... on QuizContent { answer image { uri } } } }';
const create = `mutation ($inputs: CreateMissionInput!) { createMission(inputs: $inputs) ${fields} }`;
const update = `mutation ($id: ID!, $inputs: UpdateMissionInput!) { updateMission(id: $id, inputs: $inputs) ${fields} }`;

test('fans solve a new quiz without being told its answer, and keep the reward when it is deleted', async () => {
  const [artist, fan] = [await platform.signIn('artist'), await platform.signIn('empty')];
  const { createMission: made } = await artist(create, { inputs });
  expect(made.content.answer).toBe('green');
  // The query runs before and after the deletion. The second time the mission is null, while the
  // fan still owns the one item it gave.
  const read = `{ mission(id: "${made.id}") ${fields} item(id: "i-want") { ownedCount } }`;
  expect((await fan(read)).mission.content).toMatchObject({ answer: null, image: { uri: expect.any(String) } });
  await fan(`mutation { answerQuizMission(missionId: "${made.id}", answer: "green") { correct } }`);
  // The refusal must also leave the mission in place, since the artist deletes it right after.
  await expect(fan(`mutation { deleteMission(id: "${made.id}") { id } }`)).rejects.toMatchObject({
    extensions: { errorCode: 'FORBIDDEN' },
  });
  await artist(`mutation { deleteMission(id: "${made.id}") { id } }`);
  expect(await fan(read)).toEqual({ mission: null, item: { ownedCount: 1 } });
});

test('an update replaces the whole mission; its picture stays by its address', async () => {
  const artist = await platform.signIn('artist');
  const { mission } = await artist(
    '{ mission(id: "mission-checkin-quiz") { content { ... on QuizContent { image { uri } } } } }',
  );
  const { uri } = mission.content.image;
  // The spread is shallow: `content` takes the place of the whole default content, so an image has
  // to be passed again.
  const change = (content: object) =>
    artist(update, { id: 'mission-checkin-quiz', inputs: { ...inputs, content } }).then(({ updateMission }) => updateMission);
  // `gpsData` is not sent, and a field left out of an update is cleared, hence the null.
  const changed = { noAnswer: false, gpsData: null, content: { answer: 'star', image: { uri } } };
  expect(await change({ answer: 'star', image: { uri } })).toMatchObject(changed);
  // An empty answer means that the quiz has none. The empty address brings no new picture.
  expect(await change({ answer: '', image: { uri: '' } })).toMatchObject({ noAnswer: true, content: { answer: null } });
});

test('of an item mission only the items count', async () => {
  const artist = await platform.signIn('artist');
  // The form sends an empty answer and image along with the items; neither may wipe the picture
  // that the mission already has.
  const content = { items: [{ itemId: 'i-owners', requiredCount: 2 }], answer: '', image: { uri: '' } };
  await artist(update, { id: 'mission-collect', inputs: { ...inputs, type: 'item_collect', content } });
  const { mission } = await artist(
    '{ mission(id: "mission-collect") { content { ... on ItemCollectContent { image { uri } items { itemId requiredCount } } } } }',
  );
  expect(mission.content).toEqual({ image: { uri: expect.any(String) }, items: content.items });
});

// Each path must be the single complaint, as `details` is compared with its length. The values sit
// just past a limit where there is one: 51 characters for 50, or an end equal to the start. With
// no start given, an end of 2000 is compared with the time of creation and is long past.
test.each([
  ['title', { title: 'x'.repeat(51) }],
  ['description', { description: ' ' }],
  ['content.answer', { content: { answer: 'x'.repeat(51) } }],
  ['content.image.uri', { content: { answer: 'x', image: { uri: 'tmp/other' } } }],
  ['expiredAt', { startedAt: 2000, expiredAt: 2000 }],
  ['expiredAt', { expiredAt: 2000 }],
  ['reward.gachaTicket.count', { reward: { gachaTicket: { gachaTicketId: 't', count: -5 } } }],
  ['reward.gachaTicket.count', { reward: { gachaTicket: { gachaTicketId: 't', count: 1e9 } } }],
  ['reward.item.id', { reward: { item: { id: 'item-of-nobody' } } }],
])('says what is wrong with %s', async (field, change) => {
  const artist = await platform.signIn('artist');
  // `change` is spread last, so its keys win over the valid defaults.
  await expect(artist(create, { inputs: { ...inputs, ...change } })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: field.split('.') }] } },
  });
});

test('the list goes both ways', async () => {
  const artist = await platform.signIn('artist');
  // Two aliases ask for the same list in one request; without `orderBy` the newest mission comes
  // first.
  const { newest, oldest } = await artist(
    `{ newest: artistMissions { edges { node { ... on Mission { id } } } }
       oldest: artistMissions(orderBy: asc) { edges { node { ... on Mission { id } } } } }`,
  );
  expect([newest.edges[0].node.id, oldest.edges[0].node.id]).toEqual(['mission-quiz', 'mission-45']);
});
