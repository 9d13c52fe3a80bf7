// @vitest-environment jsdom
import { gql, type TypedDocumentNode } from '@apollo/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setCacheAccount } from './account';
import { isPaymentPending } from './requestId';
import { setSessionAccess } from './sessionAccess';
import { getGraphqlClient, resetGraphqlClient } from './useGraphqlClient';

type Like = TypedDocumentNode<object, { id: string }>;
const draw: TypedDocumentNode<object, { count: number }> = gql`mutation Draw($count: Int) { draw(count: $count) { id } }`;
const like: Like = gql`mutation Like($id: ID) { like(id: $id) { id } }`;
const unlike: Like = gql`mutation Unlike($id: ID) { unlike(id: $id) { id } }`;
/**
 * This name matches `isLike`, so its key is kept in `failedLikes`, with those of `like` and
 * `unlike`; `CreateComment` goes to `failed`.
 */
const read: Like = gql`mutation UpdateThreadUnread($id: ID) { read(id: $id) { id } }`;
const comment: Like = gql`mutation CreateComment($id: ID) { comment(id: $id) { id } }`;
const purse: TypedDocumentNode<{ points: number }, Record<string, never>> = gql`query Purse { points }`;

const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
setSessionAccess({ getAccessToken: async () => 'token', preferences });

const refusal = { errors: [{ message: 'No', extensions: { userMessage: 'No' } }] };
const broken = { errors: [{ message: 'Internal server error' }] };
const done = { data: { draw: { __typename: 'Order', id: '1' } } };
/**
 * With both data and an error the mutation was done, so `fail` ends the payment as an answer
 * would.
 */
const withoutName = { ...done, errors: [{ message: 'Internal server error', path: ['draw', 'name'] }] };

type Outcome = object | 'lost';

/** Sends a mutation, and returns the `requestId` that was sent. */
async function send(document: TypedDocumentNode<object, never>, variables: object, outcome: Outcome, affectedQuery?: object) {
  let id: string | undefined;
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    const { query, extensions } = JSON.parse(body);
    // The refetch of the affected query passes through the same stub. Returning here keeps its
    // extensions, which have no `requestId`, from overwriting `id`, and its answer ends
    // `retryUntilAnswered`.
    if (query.startsWith('query')) return { json: async () => ({ data: { points: 0 } }) };
    id = extensions.requestId;
    if (outcome === 'lost') throw new TypeError('Failed to fetch');
    return { json: async () => outcome };
  });
  const options = { mutation: document, variables, context: { affectedQuery }, fetchPolicy: 'no-cache' };
  // A lost or refused try rejects; that is swallowed, so the caller still gets the key that was
  // sent.
  await getGraphqlClient()
    .mutate(options as never)
    .catch(() => undefined);
  return id;
}
/**
 * `affectedQuery` makes it a payment, stored on the device. `count` is part of the storage key, so
 * a payment of 10 leaves one of 1 alone.
 */
const pay = (outcome: Outcome, count = 1) => send(draw, { count }, outcome, { query: purse });

beforeEach(async () => {
  // With `Date` alone faked, the clock that `keptUntil` is compared with stands still until a test
  // moves it, while timeouts run for real.
  vi.useFakeTimers({ toFake: ['Date'] });
  await setCacheAccount('ann');
});
afterEach(async () => {
  // Goes first: the account change below removes stored payments through `localStorage`, which a
  // test may have mocked to throw.
  vi.restoreAllMocks();
  await setCacheAccount(null);
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/**
 * Returns a function, so that the table can hold the step without running it. After 15 minutes
 * `keptUntil` equals the present time, and `readPayment` wants it greater, so the key has just
 * expired.
 */
const wait = (minutes: number) => async () => void vi.advanceTimersByTime(minutes * 60_000);

// `isOpen` is what `isPaymentPending` says after the steps, `isSame` whether the next try sends
// the first key. They differ after a refusal, which keeps the key but sets `isRefused`. In the
// last row, the try at minute 10 moves the end from minute 15 to 25, so at minute 20 the key still
// holds.
test.each<[string, meanwhile: (() => Promise<unknown>)[], isSame: boolean, isOpen: boolean]>([
  ['nothing', [], true, true],
  ['a reload', [async () => resetGraphqlClient()], true, true],
  ['another payment', [() => pay(done, 10)], true, true],
  ['an internal error', [() => pay(broken)], true, true],
  ['a refusal, since the first may still arrive', [() => pay(refusal)], true, false],
  ['a refusal and another loss', [() => pay(refusal), () => pay('lost')], true, true],
  ['its answer', [() => pay(done)], false, false],
  ['its answer, of which a name is missing', [() => pay(withoutName)], false, false],
  ['a quarter of an hour', [wait(15)], false, false],
  ['ten minutes, another try and ten minutes', [wait(10), () => pay('lost'), wait(10)], true, true],
])('a payment whose answer got lost, and then %s', async (_, meanwhile, isSame, isOpen) => {
  const first = await pay('lost');
  for (const act of meanwhile) await act();
  // Must come before the next payment, whose answer removes the stored entry.
  expect(isPaymentPending(draw, { count: 1 })).toBe(isOpen);
  expect((await pay(done)) === first).toBe(isSame);
});

test('a payment that was refused at once is not pending', async () => {
  // There was no earlier try that could still arrive, so `fail` removes the payment instead of
  // marking it as refused.
  const first = await pay(refusal);
  expect(isPaymentPending(draw, { count: 1 })).toBe(false);
  expect(await pay(done)).not.toBe(first);
});

test('a payment that fails after another try of it was answered is completed', async () => {
  let breakOff = () => {};
  vi.stubGlobal('fetch', () => new Promise((_, reject) => (breakOff = () => reject(new TypeError('Failed to fetch')))));
  const options = { mutation: draw, variables: { count: 1 }, context: { affectedQuery: { query: purse } } };
  const hanging = getGraphqlClient().mutate(options);
  await vi.waitFor(() => expect(isPaymentPending(draw, { count: 1 })).toBe(true));
  const answered = await pay(done);
  // This try read `isKept` as true before it was sent, so its failure doesn't put the key into
  // `failed`. If it looked again now, it would find the payment gone and keep the answered key for
  // the next purchase.
  breakOff();
  await expect(hanging).rejects.toThrow();
  expect(await pay(done)).not.toBe(answered);
});

test('where the browser refuses all site data, an account is there, and a payment keeps its id for another try', async () => {
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('Access is denied for this document.', 'SecurityError');
  });
  await setCacheAccount('bob');
  const first = await pay('lost');
  // Nothing could be stored, so the key comes from the `failed` map, which a refusal leaves as it
  // is.
  expect(await pay(refusal)).toBe(first);
  expect(await pay(done)).toBe(first);
  expect(await pay(done)).not.toBe(first);
});

test('what a payment has changed is shown, though a live screen has begun with a new client before the answer', async () => {
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  let points = 300;
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    if (JSON.parse(body).query.startsWith('query')) return { json: async () => ({ data: { points } }) };
    await late;
    points = 0;
    return { json: async () => done };
  });
  const paid = getGraphqlClient().mutate({
    mutation: draw,
    variables: { count: 1 },
    context: { affectedQuery: { query: purse } },
  });
  // The payment is still under way in the old client. Its refetch reads `latestClient` when it
  // ends, not when it was sent.
  resetGraphqlClient();
  const shown = vi.fn();
  getGraphqlClient()
    .watchQuery({ query: purse })
    .subscribe(({ data }) => shown(data?.points));
  // Wait for this first answer: the new client's query has then passed the link and made it the
  // `latestClient`.
  await vi.waitFor(() => expect(shown).toHaveBeenLastCalledWith(300));
  answer();
  await paid;
  await vi.waitFor(() => expect(shown).toHaveBeenLastCalledWith(0));
});

test('the next account has payments of its own, also where a tab learns late that the first has ended', async () => {
  const first = await pay('lost');
  const stored = { ...localStorage };
  await setCacheAccount('bob');
  expect(localStorage).toHaveLength(0);
  expect(await pay('lost')).not.toBe(first);
  // Puts back what the account change removed, as a tab that is behind might. Changing from bob to
  // ann then clears bob's entries alone.
  Object.assign(localStorage, stored);
  await setCacheAccount('ann');
  expect(await pay(done)).toBe(first);
});

test('what is sent again after its answer got lost is done once, and a like after an unlike is a new one', async () => {
  const first = await send(like, { id: 'a' }, 'lost');
  expect(await send(like, { id: 'b' }, 'lost')).not.toBe(first);
  expect(await send(like, { id: 'a' }, 'lost')).toBe(first);
  // Success of any like-type mutation clears all of `failedLikes`, so the key of the lost like
  // goes too.
  await send(unlike, { id: 'a' }, { data: { unlike: { __typename: 'Comment', id: 'a' } } });
  expect(await send(like, { id: 'a' }, done)).not.toBe(first);
});

test('a comment whose answer got lost appears once, though something was liked before it is sent again', async () => {
  const first = await send(comment, { id: 'a' }, 'lost');
  for (const like of [unlike, read]) await send(like, { id: 'a' }, done);
  expect(await send(comment, { id: 'a' }, done)).toBe(first);
  expect(await send(comment, { id: 'a' }, done)).not.toBe(first);
});

test('of a thousand purchases on a line that loses a third of all requests, none is paid twice', async () => {
  let state = 7;
  const isLucky = (share: number) => {
    // A fixed seed gives the same sequence in each run. The product stays below 2 ** 53, so the
    // arithmetic is exact.
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647 < share;
  };
  // A set, because the server processes a key once: a repeated key adds nothing.
  const paid = new Set<string>();
  const late: string[] = [];
  const order = { json: async () => done };
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    const { query, extensions } = JSON.parse(body);
    if (query.startsWith('query')) return { json: async () => ({ data: { points: 0 } }) };
    // Delayed requests arrive just before the next mutation, even if that one is lost.
    for (const id of late.splice(0)) paid.add(id);
    // `add` returns the set, which is truthy, so the expression yields `order`. Of nine requests,
    // about six are answered, and one each is done unanswered, delayed or gone.
    if (isLucky(2 / 3)) return paid.add(extensions.requestId) && order;
    // Of what is lost, some was done, some comes later than the next try, and some never.
    if (isLucky(1 / 3)) paid.add(extensions.requestId);
    else if (isLucky(1 / 2)) late.push(extensions.requestId);
    throw new TypeError('Failed to fetch');
  });
  const options = { mutation: draw, variables: { count: 1 }, context: { affectedQuery: { query: purse } } };
  for (let purchase = 1; purchase <= 1000; purchase += 1) {
    let isAnswered = false;
    while (!isAnswered) {
      isAnswered = await getGraphqlClient()
        .mutate({ ...options, fetchPolicy: 'no-cache' })
        .then(
          () => true,
          () => false,
        );
      // The key has to outlive the client, as the next try may come from a new one.
      if (isLucky(1 / 10)) resetGraphqlClient();
    }
    // A second key for one purchase would make the set larger than this, and a key reused from an
    // earlier purchase would make it smaller.
    expect(paid.size).toBe(purchase);
  }
});
