/*
 * Runs trades between fans through the GraphQL API of one started platform and checks statuses,
 * points, ownership, messages and notifications. Before each test the world is reset and three
 * fans sign in anew, so each test starts from the same records. Most tests open a trade with
 * `createRequest`, act on it as one of the fans and read the outcome back through queries. Control
 * calls write records or move the clock directly, past the checks of the mutations.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

type Ask = Awaited<ReturnType<typeof platform.signIn>>;

let platform: Awaited<ReturnType<typeof startForTest>>;
let rich: Ask;
let other: Ask;
let edge: Ask;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(async () => {
  await platform.control('reset');
  // `Promise.all` keeps the order of its input, so the names match the accounts. The cast is
  // needed because `map` yields an array type, not a tuple of three.
  [rich, other, edge] = (await Promise.all(['rich', 'other', 'edge'].map((account) => platform.signIn(account)))) as [
    Ask,
    Ask,
    Ask,
  ];
});
afterAll(() => platform.close());

/**
 * Serial ids follow one pattern: `copy('i-audio', 2)` names the serial `s-i-audio-2`. Copies with
 * another kind of id have to be written out.
 */
const copy = (itemId: string, number: number) => ({ itemId, serialId: `s-${itemId}-${number}` });

/** `rich` asks `other` for the only copy of a song, and offers a plain card. */
const request = {
  requestedByUserId: 'user-rich',
  providableItems: [copy('plain-20', 1)],
  candidateUserId: 'user-other',
  candidateItems: [copy('i-audio', 2)],
  requestItemId: 'i-audio',
  requestComment: { content: '交換していただけませんか？' },
};

/**
 * `changes` replaces whole top-level fields of `request`. A test that swaps `candidateItems` must
 * therefore change `requestItemId` too, or the mismatch alone gets the request refused.
 */
async function createRequest(ask: Ask, changes: object = {}): Promise<string> {
  const mutation = 'mutation ($inputs: CreateTradeRequestInput!) { createTradeRequest(inputs: $inputs) { id } }';
  return (await ask(mutation, { inputs: { ...request, ...changes } })).createTradeRequest.id;
}

/**
 * Derives the mutation and its input type from one word: `Accept` gives `acceptTradeRequest` with
 * `AcceptTradeRequestInput`. The candidate's id must have the same form as `candidateId` gives it
 * in the resolvers.
 */
const act =
  (kind: 'Accept' | 'Decline' | 'Cancel') =>
  (ask: Ask, id: string, more: object = {}) =>
    ask(`mutation ($inputs: ${kind}TradeRequestInput!) { ${kind.toLowerCase()}TradeRequest(inputs: $inputs) { id status } }`, {
      inputs: { id, tradeCandidateId: `${id}-candidate`, ...more },
    });
const accept = act('Accept');
const decline = act('Decline');
const cancel = act('Cancel');

const addComment = (ask: Ask, id: string, content = 'こんにちは') =>
  ask('mutation ($id: String!, $inputs: CommunityCommentInput!) { createTradeComment(id: $id, inputs: $inputs) { id } }', {
    id,
    inputs: { content },
  });

/**
 * Asks as `rich` even for trades of others, which works because the query doesn't check who is
 * asking.
 */
const statusOf = async (id: string) =>
  (await rich('query ($id: ID!) { tradeNegotiation(id: $id) { status } }', { id })).tradeNegotiation.status;

/** The status filters by which the fan who was asked finds the trade. */
async function candidateStatusOf(id: string) {
  const statuses = ['in_progress', 'rejected', 'accepted', 'expired', 'dropped'];
  // The status serves as alias and as filter, so a single query brings back five lists side by
  // side, each under its own status.
  const list = (status: string) =>
    `${status}: tradeMyCandidates(status: [${status}], pageInput: { limit: 100 }) { edges { node { ... on TradeCandidate { tradeNegotiation { id } } } } }`;
  const lists = await other(`{ ${statuses.map(list).join(' ')} }`);
  // Joins all matches: a trade found under two filters would give `accepted,dropped`, and one
  // found under none an empty text, so the comparison in the test fails in both cases.
  return statuses.filter((status) => JSON.stringify(lists[status]).includes(id)).join();
}

/**
 * Tells about the item, not a certain copy: one tradable copy is enough for the item to be listed.
 */
const canOffer = async (ask: Ask, itemId: string) => {
  const { userTradableUserItems } = await ask('{ userTradableUserItems(pageInput: { limit: 100 }) { edges { node { id } } } }');
  return userTradableUserItems.edges.some(({ node }: { node: { id: string } }) => node.id === itemId);
};

const pointsOf = async (ask: Ask) => (await ask('{ prepaidPointBalance { balance } }')).prepaidPointBalance.balance;
/**
 * Moves the platform's clock instead of waiting; 7 days are 604,800,000 ms.
 */
const waitDays = (days: number) => platform.control('clock', { advanceMs: days * 86_400_000 });
const patch = (type: string, id: string, set: object) => platform.control('records', { type, id, set });
/**
 * Used with `toMatchObject`, so only the error code counts and the wording of the message may
 * change.
 */
const refusal = (errorCode: string) => ({ extensions: { errorCode } });

// Each row gives the trade's status, the status under which the asked fan finds it, and the
// asker's points. A request costs 100 of 50,000 points, which leaves 49,900. They stay spent after
// an exchange and come back after every other end listed here.
test.each<[string, (id: string) => Promise<unknown>, status: string, ofCandidate: string, points: number]>([
  ['nothing yet', async () => undefined, 'in_progress', 'in_progress', 49_900],
  ['an accepting answer', (id) => accept(other, id), 'agreed', 'accepted', 49_900],
  ['a declining answer', (id) => decline(other, id), 'broken_off', 'rejected', 50_000],
  ['a change of mind', (id) => cancel(rich, id), 'dropped', 'dropped', 50_000],
  ['seven days', () => waitDays(7), 'broken_off', 'expired', 50_000],
  [
    'the wanted copy going elsewhere',
    () => patch('ItemSerial', 's-i-audio-2', { ownerId: 'fan-01' }),
    'broken_off',
    'dropped',
    50_000,
  ],
])('a request after %s', async (_, action, status, ofCandidate, points) => {
  // The cost has to be set before the request, as it is charged when the trade opens.
  await patch('TradeSetting', 'trade', { requestCost: 100 });
  const id = await createRequest(rich);
  await action(id);
  expect([await statusOf(id), await candidateStatusOf(id), await pointsOf(rich)]).toEqual([status, ofCandidate, points]);
  // The offered card is free again after any end but an exchange.
  expect(await canOffer(rich, 'plain-20')).toBe(status !== 'in_progress' && status !== 'agreed');
});

test('both copies change hands at once, free to be traded on, and the trade still tells their numbers', async () => {
  const id = await createRequest(rich);
  // The blanks around the text are there on purpose: `addMessage` trims them, and the stored
  // comment is expected without them.
  await accept(other, id, { acceptComment: { content: ' ありがとう ' } });
  const read =
    '{ song: portfolio(id: "i-audio") { serials { id isProtected } } card: portfolio(id: "plain-20") { serials { id isProtected } } }';
  const { song } = await rich(read);
  expect(song.serials.map((serial: { id: string }) => serial.id)).toContain('s-i-audio-2');
  // `other` gave away the only copy of the song, so the song is gone from their portfolio
  // altogether, while the card appears there with the copy just received.
  expect(await other(read)).toEqual({ song: null, card: { serials: [{ id: 's-plain-20-1', isProtected: false }] } });
  expect(await canOffer(other, 'plain-20')).toBe(true);
  // `edge` has no part in this trade, but as a signed-in fan can read it and its messages. The
  // number `#2` comes from what the trade recorded at the request, so it outlasts the change of
  // owner.
  const { tradeNegotiation } = await edge(
    `{ tradeNegotiation(id: "${id}") { candidates { candidateItems { itemSerial { formattedSerialNumber } } } comments { edges { node { ... on Comment { content } } } } } }`,
  );
  // Comments come newest first, so the answer stands before the request's message.
  expect(tradeNegotiation).toEqual({
    candidates: [{ candidateItems: [{ itemSerial: { formattedSerialNumber: '#2' } }] }],
    comments: { edges: [{ node: { content: 'ありがとう' } }, { node: { content: request.requestComment.content } }] },
  });
});

test('of two fans who ask for one copy one gets it, and the other’s card is free again', async () => {
  // Both answers start before either is awaited. `allSettled` is needed because one of them is
  // expected to be refused, and which one is left open; hence the sorting below.
  const outcomes = await Promise.allSettled(['trade-race-1', 'trade-race-2'].map((id) => accept(other, id)));
  expect(outcomes.map(({ status }) => status).sort()).toEqual(['fulfilled', 'rejected']);
  const [first, second] = [await statusOf('trade-race-1'), await statusOf('trade-race-2')];
  expect([first, second].sort()).toEqual(['agreed', 'broken_off']);
  // The first trade is the one of `rich` with `plain-04`, the second the one of `edge` with
  // `i-owners`. If the first was agreed, `edge` is the one who must get the card back.
  const [loser, card] = first === 'agreed' ? [edge, 'i-owners'] : [rich, 'plain-04'];
  expect(await canOffer(loser, card)).toBe(true);
});

/**
 * Exactly the shortest message allowed. It passes the length check, which comes before the check
 * of points, so only the cost can cause the refusal.
 */
const tenLetters = { content: '0123456789' };
test.each([
  ['in somebody else’s name', { requestedByUserId: 'user-edge' }, 'FORBIDDEN'],
  [
    'to oneself',
    { candidateUserId: 'user-rich', candidateItems: [copy('plain-05', 1)], requestItemId: 'plain-05' },
    'TRADE_WITH_YOURSELF',
  ],
  ['with a foreign card', { providableItems: [copy('i-owners', 20)] }, 'NOT_FOUND'],
  ['for a card that is somebody else’s', { candidateItems: [copy('i-owners', 20)], requestItemId: 'i-owners' }, 'NOT_FOUND'],
  [
    'for a copy of another item',
    { candidateItems: [{ itemId: 'i-want', serialId: 's-i-audio-2' }], requestItemId: 'i-want' },
    'NOT_FOUND',
  ],
  ['with two cards', { providableItems: [copy('plain-20', 1), copy('plain-21', 1)] }, 'NOT_FOUND'],
  ['with a protected item', { providableItems: [copy('i-plain', 1)] }, 'ITEM_NOT_TRADABLE'],
  ['with the wallpaper of the profile', { providableItems: [copy('i-wallpaper', 1)] }, 'ITEM_NOT_TRADABLE'],
  ['with a card offered elsewhere', { providableItems: [copy('plain-04', 1)] }, 'ITEM_NOT_TRADABLE'],
  ['with a used ticket', { providableItems: [copy('i-ticket-used', 1)] }, 'ITEM_NOT_TRADABLE'],
  ['with an expired ticket', { providableItems: [copy('i-ticket-old', 1)] }, 'ITEM_NOT_TRADABLE'],
  [
    'for goods that are on their way to their owner',
    { candidateItems: [{ itemId: 'm-stand', serialId: 'd-arranging' }], requestItemId: 'm-stand' },
    'ITEM_NOT_TRADABLE',
  ],
  [
    'for an item that its owner protects',
    { candidateItems: [copy('plain-02', 2)], requestItemId: 'plain-02' },
    'ITEM_NOT_TRADABLE',
  ],
  [
    'for a copy that its owner offers elsewhere',
    { candidateItems: [copy('i-want', 3)], requestItemId: 'i-want' },
    'ITEM_NOT_TRADABLE',
  ],
  ['with nine letters among blanks', { requestComment: { content: ' 012345678 ' } }, 'BAD_USER_INPUT'],
  ['without a message', { requestComment: null }, 'BAD_USER_INPUT'],
  ['that costs more than the fan has', { requestComment: tenLetters }, 'INSUFFICIENT_PREPAID_POINT_BALANCE', 50_001],
])('refuses a request %s', async (_, changes, errorCode, cost = 50_000) => {
  // The default cost equals the balance of 50,000, which is just enough, so no row without its own
  // cost fails for lack of points. A charge made in spite of the refusal would show as a balance
  // of 0. The last row asks for 50,001, one point too many.
  await patch('TradeSetting', 'trade', { requestCost: cost });
  await expect(createRequest(rich, changes)).rejects.toMatchObject(refusal(errorCode));
  expect([await pointsOf(rich), await canOffer(rich, 'plain-20')]).toEqual([50_000, true]);
});

// Every action here meets an open trade and must leave it open. The 201 letters are one more than
// a message may have.
test.each<[string, (id: string) => Promise<unknown>, string]>([
  ['the one who asked accepts', (id) => accept(rich, id), 'FORBIDDEN'],
  ['the one who asked declines', (id) => decline(rich, id), 'FORBIDDEN'],
  ['the one who was asked cancels', (id) => cancel(other, id), 'FORBIDDEN'],
  ['a stranger accepts', (id) => accept(edge, id), 'FORBIDDEN'],
  ['a stranger writes', (id) => addComment(edge, id), 'FORBIDDEN'],
  ['a message of blanks', (id) => addComment(rich, id, ' \n '), 'BAD_USER_INPUT'],
  ['a message of 201 letters', (id) => addComment(rich, id, 'x'.repeat(201)), 'BAD_USER_INPUT'],
  [
    'the wanted copy has been protected since',
    async (id) => {
      // Protecting the item doesn't end the trade, unlike a change of owner. The obstacle is found
      // only when the copies are checked again at acceptance.
      await other('mutation { protectUserItem(inputs: { id: "i-audio", isUserProtected: true }) { id user { id } } }');
      await accept(other, id);
    },
    'ITEM_NOT_TRADABLE',
  ],
  [
    'the offered ticket has been used since',
    async (id) => {
      // The card was unused when the request was made, so this too can be caught only by the
      // second check of the offered copy.
      await patch('ItemSerial', 's-plain-20-1', { usedAt: Date.now() });
      await accept(other, id);
    },
    'ITEM_NOT_TRADABLE',
  ],
])('refuses when %s, and the trade stays open', async (_, action, errorCode) => {
  const id = await createRequest(rich);
  await expect(action(id)).rejects.toMatchObject(refusal(errorCode));
  expect(await statusOf(id)).toBe('in_progress');
});

test.each<[string, (id: string) => Promise<unknown>]>([
  ['accepted', (id) => accept(other, id)],
  ['cancelled', (id) => cancel(rich, id)],
  ['expired', () => waitDays(7)],
])('nothing changes a trade any more once it is %s', async (_, end) => {
  const id = await createRequest(rich);
  await end(id);
  // The three ends lead to different statuses, so the one reached is noted and compared after the
  // late attempts.
  const status = await statusOf(id);
  // Each attempt comes from a fan who would be entitled to it. Sides are checked before openness,
  // so a wrong fan would get `FORBIDDEN` and prove nothing about closed trades.
  const late = [accept(other, id), decline(other, id), cancel(rich, id), addComment(rich, id)];
  await Promise.all(late.map((act) => expect(act).rejects.toMatchObject(refusal('TRADE_CLOSED'))));
  expect(await statusOf(id)).toBe(status);
});

test('a fan who leaves ends their open trades and has no name in the old ones', async () => {
  await rich('mutation { deactivateUser(inputs: { reasonNumber: 1 }) { id } }');
  const { open, old } = await other(`{
    open: tradeNegotiation(id: "trade-received") { status candidates { user { id } } }
    old: tradeNegotiation(id: "trade-agreed") { status request { requestedByUser { id } } candidates { user { id } } }
  }`);
  // `rich` was the one asked in this trade. Leaving breaks it off, and the user is null because
  // the name is looked up at each reading.
  expect(open).toEqual({ status: 'broken_off', candidates: [{ user: null }] });
  expect(old).toEqual({ status: 'agreed', request: { requestedByUser: null }, candidates: [{ user: { id: 'user-other' } }] });
  // This is the card that `other` had tied up in the trade just broken off.
  expect(await canOffer(other, 'i-want')).toBe(true);
});

test('each step notifies the other side', async () => {
  // Reads the store itself rather than the API, which counts on the platform running in the same
  // process as the test.
  const { notifications } = await import('../world/notifications.ts');
  // The reset world may hold notifications already, so only those added after this count are
  // looked at.
  const before = notifications.all().length;
  const id = await createRequest(rich);
  await addComment(other, id);
  await addComment(rich, id);
  await accept(other, id);
  const sent = notifications.all().slice(before);
  // In order: the request, the message from `other`, the message from `rich` and the acceptance.
  // Each goes to the side that didn't act.
  expect(sent.map(({ userId }) => userId)).toEqual(['user-other', 'user-rich', 'user-other', 'user-rich']);
  expect(new Set(sent.map(({ link }) => link))).toEqual(new Set([`/myTrade/${id}`]));
});

test('fans who have blocked each other are notified of a trade’s end, but of no request or message', async () => {
  const { notifications } = await import('../world/notifications.ts');
  await patch('User', 'user-rich', { blockedUsers: ['user-other'] });
  await patch('User', 'user-other', { blockedUsers: ['user-rich'] });
  const id = await createRequest(rich);
  await addComment(other, id);
  await accept(other, id, { acceptComment: { content: 'こんにちは' } });
  const sent = notifications.where(({ link }) => link === `/myTrade/${id}`);
  // Request and message are held back by the block. The acceptance is announced without its
  // comment as message text, so the block doesn't apply to it.
  expect(sent.map(({ title }) => title)).toEqual(['れんさんとのトレードが成立しました']);
});

test('guests watch an artist’s trades and have none of their own', async () => {
  const rows = '{ edges { node { __typename } } }';
  // `platform.ask` sends the query without a sign-in. The rest pattern gathers the three personal
  // lists, which must be empty rather than refused; an unknown trade id gives null.
  const { all, none, ...own } = await platform.ask(
    `{ all: artistTradeNegotiations(artistId: "artist-1") ${rows} none: tradeNegotiation(id: "x") { id }
       asked: tradeMyCandidates ${rows} asking: tradeNegotiationsMyRequests ${rows} offers: userTradableUserItems ${rows} }`,
  );
  expect([all.edges.length, none]).toEqual([20, null]);
  expect(own).toEqual({ asked: { edges: [] }, asking: { edges: [] }, offers: { edges: [] } });
});

test('what two fans say to each other in a trade, no guest reads', async () => {
  const id = await createRequest(rich);
  await addComment(other, id);
  const read = `{ tradeNegotiation(id: "${id}") { comments { edges { node { __typename } } } } }`;
  const count = async (ask: Ask) => (await ask(read)).tradeNegotiation.comments.edges.length;
  // The fan sees the request's message and the comment, which makes 2. The guest gets an empty
  // list, not an error.
  expect([await count(other), await count(platform.ask)]).toEqual([2, 0]);
});
