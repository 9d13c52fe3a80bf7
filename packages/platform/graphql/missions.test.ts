/*
 * Checks missions through the GraphQL interface of a platform started once for all the tests here:
 * quiz answers, item missions, step rewards, comments, likes, and what guests may see. The data is
 * reset and four fans sign in anew before each test, so no test depends on what another one left
 * behind. Rewards are measured as the difference between a fan's balances before and after an
 * action, and refusals are recognised by their error code.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

type Platform = Awaited<ReturnType<typeof startForTest>>;
/**
 * The function that signIn resolves to: it sends a query with optional variables as that fan and
 * gives back the data.
 */
type Ask = Awaited<ReturnType<Platform['signIn']>>;

let platform: Platform;
/**
 * Replaced before each test, so tests take their fans from here inside their bodies and not while
 * the module loads.
 */
let fans: Record<'rich' | 'edge' | 'other' | 'empty', Ask>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(async () => {
  // The reset has to finish before anybody signs in, or it could run in the middle of the four
  // sign-ins.
  await platform.control('reset');
  const signIn = (name: string) => platform.signIn(name);
  const [rich, edge, other, empty] = await Promise.all([signIn('rich'), signIn('edge'), signIn('other'), signIn('empty')]);
  fans = { rich, edge, other, empty };
});
afterAll(() => platform.close());

const ticketId = 'organization:org-velmiranoste-001';

/**
 * Of all items only i-want is counted, so a mission that rewards a different item would show no
 * gain here.
 */
async function readBalances(ask: Ask) {
  const { user, item, prepaidPointBalance } = await ask(
    `{ user { gachaTicket(id: "${ticketId}") { available } } item(id: "i-want") { ownedCount } prepaidPointBalance { balance } }`,
  );
  return { tickets: user.gachaTicket.available, items: item.ownedCount, points: prepaidPointBalance.balance };
}

/** What an action adds to a fan's balances. */
async function gained(ask: Ask, act: () => Promise<unknown>) {
  const before = await readBalances(ask);
  await act();
  const after = await readBalances(ask);
  // The order is tickets, items, points, and the expected rewards below rely on it: [2, 1, 0] is
  // two tickets and one item.
  return [after.tickets - before.tickets, after.items - before.items, after.points - before.points];
}

/**
 * The default text is the right answer to mission-quiz, so a refusal in a test that leaves it out
 * can't come from a wrong answer.
 */
const answer = async (ask: Ask, missionId: string, text = 'blue') =>
  (
    await ask(
      `mutation ($missionId: String!, $answer: String!) {
        answerQuizMission(missionId: $missionId, answer: $answer) { correct mission { isAccomplished } }
      }`,
      { missionId, answer: text },
    )
  ).answerQuizMission;

const collect = async (ask: Ask, missionId: string) =>
  (
    await ask(`mutation ($id: String!) { answerItemCollectMission(missionId: $id) { correct lackItems { requiredCount } } }`, {
      id: missionId,
    })
  ).answerItemCollectMission;

const claim = (ask: Ask, id: string) =>
  ask('mutation ($id: String!) { getStepMissionReward(stepMissionId: $id) { isRewardReceived } }', { id });

/**
 * Meant for toMatchObject, which ignores whatever else the error carries, such as its message.
 */
const refusal = (errorCode: string) => ({ extensions: { errorCode } });

// The columns are the title, the mission, the text sent, whether it counts as correct, and the
// gain in tickets, items and points.
test.each([
  ['a wrong answer', 'mission-quiz', 'red', false, [0, 0, 0]],
  ['a right one among blanks', 'mission-quiz', ' blue\n', true, [3, 0, 0]],
  ['an answer that a phone capitalised, to a quiz without an end', 'mission-forever', 'First light', true, [0, 1, 0]],
  ['a mere confirmation', 'mission-confirm', '', true, [1, 0, 0]],
  ['a full-width answer, two rewards', 'mission-both', '８', true, [2, 1, 0]],
])('%s gives what it should, and nothing the second time', async (_, id, text, correct, reward) => {
  const { edge } = fans;
  // A wrong answer must leave the mission unaccomplished, so one value serves for both fields.
  const outcome = { correct, mission: { isAccomplished: correct } };
  // The answer is checked inside the measured action, so that one single call yields both the
  // outcome and the gain.
  expect(await gained(edge, async () => expect(await answer(edge, id, text)).toEqual(outcome))).toEqual(reward);
  // Repeating a right answer is still correct, but the balances must not move again.
  expect(await gained(edge, async () => expect(await answer(edge, id, text)).toEqual(outcome))).toEqual([0, 0, 0]);
});

test('a mission can be answered up to the moment of its end, and never by guests', async () => {
  const { edge } = fans;
  // The end is read from the platform instead of being written here, so the test holds for
  // whatever end the mission has.
  const { mission } = await edge('{ mission(id: "mission-quiz") { expiredAt } }');
  // platform.ask sends the query without a sign-in, which makes it a guest's.
  await expect(answer(platform.ask as Ask, 'mission-quiz')).rejects.toMatchObject(refusal('UNAUTHENTICATED'));
  await expect(answer(edge, 'mission-ended')).rejects.toMatchObject(refusal('MISSION_CLOSED'));
  // mission-collect exists but is no quiz, and a mission of another type is reported as not found.
  await expect(answer(edge, 'mission-collect')).rejects.toMatchObject(refusal('NOT_FOUND'));
  // Moves the clock just past the end. This comes last, as the clock stays there for the rest of
  // the test.
  await platform.control('clock', { now: mission.expiredAt + 1 });
  await expect(answer(edge, 'mission-quiz')).rejects.toMatchObject(refusal('MISSION_CLOSED'));
});

// The number is the sum over all the items that the mission requires, not the number of different
// items that are missing.
test.each([
  ['rich', 0],
  ['edge', 4],
  ['other', 5],
] as const)('an item mission tells %s how many are missing, and takes nothing', async (name, missing) => {
  const ask = fans[name];
  // The aliases a and b let one query read the same field for two items; the answers are compared
  // before and after.
  const owned = '{ a: item(id: "i-owners") { ownedCount } b: item(id: "i-ticket-five") { ownedCount } }';
  const before = await ask(owned);
  const { correct, lackItems } = await collect(ask, 'mission-collect');
  const sum = lackItems.reduce((total: number, { requiredCount }: { requiredCount: number }) => total + requiredCount, 0);
  // The mission counts as correct only for the fan who lacks nothing, which is rich with a sum of
  // 0.
  expect([correct, sum]).toEqual([missing === 0, missing]);
  expect(await ask(owned)).toEqual(before);
});

test('the reward of a step comes once, when the step is reached; comments count towards theirs', async () => {
  const { rich, empty } = fans;
  expect(await gained(rich, () => claim(rich, 'user-rich:step-01'))).toEqual([3, 0, 0]);
  // step-01 has just been paid out. Steps that were paid and steps that weren't reached are
  // refused with the same code.
  for (const id of ['user-rich:step-01', 'user-rich:step-02'])
    await expect(claim(rich, id)).rejects.toMatchObject(refusal('REWARD_NOT_CLAIMABLE'));
  // The id starts with another fan's user id, so for the viewer there is no such step, whatever
  // its progress.
  await expect(claim(empty, 'user-rich:step-04')).rejects.toMatchObject(refusal('NOT_FOUND'));

  // Five comments bring step-03 to its goal. They are sent one after the other, and addComment may
  // be declared further down because a test's body runs only once the module has loaded.
  for (let count = 0; count < 5; count += 1) await addComment(empty, 'はじめまして');
  expect(await gained(empty, () => claim(empty, 'user-empty:step-03'))).toEqual([0, 1, 0]);
});

/**
 * Whatever is in more goes into the inputs beside the content, such as replyToId or resources.
 */
const addComment = async (ask: Ask, content: string, more: object = {}, id = 'mission-quiz') =>
  (
    await ask(
      'mutation ($id: String!, $inputs: CommunityCommentInput!) { createMissionComment(id: $id, inputs: $inputs) { id parentComment { id } } }',
      { id, inputs: { content, ...more } },
    )
  ).createMissionComment;

const remove = (ask: Ask, commentId: string, id = 'mission-quiz') =>
  ask('mutation ($id: String!, $commentId: String!) { deleteMissionComment(id: $id, commentId: $commentId) { id } }', {
    id,
    commentId,
  });

const commentCount = async (ask: Ask) => (await ask('{ mission(id: "mission-quiz") { commentCount } }')).mission.commentCount;

test('comments are their authors’ own, replies don’t count among them, and a comment goes with its replies', async () => {
  const { rich, other } = fans;
  const comment = await addComment(rich, 'やっとわかりました');
  const reply = await addComment(other, 'おめでとう！', { replyToId: comment.id });
  // The mission starts with 65 comments. Rich's own makes it 66, and other's reply leaves that
  // number alone.
  expect([reply.parentComment.id, await commentCount(rich)]).toEqual([comment.id, 66]);
  await expect(remove(other, comment.id)).rejects.toMatchObject(refusal('FORBIDDEN'));
  // A comment is looked up within its mission, so even its author can't delete it by way of
  // another mission.
  await expect(remove(rich, comment.id, 'mission-forever')).rejects.toMatchObject(refusal('NOT_FOUND'));
  await remove(rich, comment.id);
  // The reply went with the comment above it, so its own author no longer finds it.
  await expect(remove(other, reply.id)).rejects.toMatchObject(refusal('NOT_FOUND'));
  expect(await commentCount(rich)).toBe(65);
});

// Each row breaks one rule for the content or its additions; mission-reply-1 is itself a reply,
// which can't be replied to.
test.each([
  ['blanks', ' \n ', {}, 'BAD_USER_INPUT'],
  ['201 letters', 'x'.repeat(201), {}, 'BAD_USER_INPUT'],
  ['a reply to a reply', 'どうも', { replyToId: 'mission-reply-1' }, 'NOT_FOUND'],
  ['two pictures', 'どうも', { resources: [{ tmpPath: 'a' }, { tmpPath: 'b' }] }, 'BAD_USER_INPUT'],
  ['somebody else’s upload', 'どうも', { resources: [{ tmpPath: 'a' }] }, 'BAD_USER_INPUT'],
])('refuses a comment of %s', async (_, content, more, errorCode) => {
  await expect(addComment(fans.rich, content, more)).rejects.toMatchObject(refusal(errorCode));
});

test('a fan likes a comment once', async () => {
  const change = async (ask: Ask, act: 'like' | 'unlike') => {
    const inputs = '{ id: "mission-quiz", commentId: "mission-comment-65" }';
    const answered = await ask(`mutation { ${act}MissionComment(inputs: ${inputs}) { isLike likeCount } }`);
    // Relies on the answer keeping the order of the query, which gives [isLike, likeCount].
    return Object.values(answered[`${act}MissionComment`]);
  };
  const { rich, other } = fans;
  expect(await change(rich, 'like')).toEqual([true, 1]);
  // A second like changes nothing, so the count stays at 1.
  expect(await change(rich, 'like')).toEqual([true, 1]);
  // Other never liked the comment: isLike is about the viewer, and taking back a like that wasn't
  // given leaves rich's in the count.
  expect(await change(other, 'unlike')).toEqual([false, 1]);
  expect(await change(rich, 'unlike')).toEqual([false, 0]);
});

test('comments by somebody blocked are hidden, but not those in a trade with them', async () => {
  const { rich, other } = fans;
  await addComment(other, 'こんにちは');
  // Goes to another mission and so doesn't enter the counts below, which are those of
  // mission-quiz.
  await addComment(other, 'こんにちは', {}, 'mission-forever');
  const before = await commentCount(rich);
  const trade = '{ tradeNegotiation(id: "trade-received") { comments { edges { node { __typename } } } } }';
  const messages = await rich(trade);
  await rich('mutation { blockUser(id: "user-other") { blockedUsers } }');
  // Only the fan who blocked sees one comment fewer; for edge the number is unchanged.
  expect([await commentCount(rich), await commentCount(fans.edge)]).toEqual([before - 1, before]);
  expect(await rich(trade)).toEqual(messages);
});

test('guests read missions, and have no steps', async () => {
  const rows = '{ edges { node { ... on Mission { isAccomplished } } } }';
  const { missionsWithFilteres, artistStepMissions } = await platform.ask(
    `{ missionsWithFilteres(artistId: "artist-1", typeFilter: [quiz, item_collect]) ${rows} artistStepMissions(artistId: "artist-1") ${rows} }`,
  );
  // For a guest isAccomplished is false and not null, while the list of steps as a whole is null.
  // The 20 is what comes without a pageInput.
  expect([missionsWithFilteres.edges.length, missionsWithFilteres.edges[0], artistStepMissions]).toEqual([
    20,
    { node: { isAccomplished: false } },
    null,
  ]);
});
