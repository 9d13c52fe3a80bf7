/*
 * Tests the service around the resolvers: test control, repeated requests, the log of operations,
 * addresses behind a proxy and the WebSocket. Test control sets what happens to the next calls of
 * a named operation, and the log then tells how each call ended. The platform is started once and
 * reset before each test, which also empties the log, so tests can compare its entries from the
 * first one on.
 */
import { createClient } from 'graphql-ws';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import WebSocket from 'ws';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const operations = async () => (await fetch(`${platform.url}/__platform/operations`)).json();
const rename = 'mutation Rename($inputs: UpdateProfileInput!) { updateUserProfile(inputs: $inputs) { displayName } }';

test('every resolver has its field in the schema, and whatever can be asked for has its resolver', async () => {
  // Imported before the platform starts, they would make it use the developer's own demo world.
  const { resolvers } = await import('../areas.ts');
  const { makeSchema } = await import('./schema.ts');
  // Only root fields can be reported as unresolved; any other field without a resolver is read
  // from its record.
  expect(makeSchema(resolvers)).toMatchObject({ unknown: [], unresolved: [] });
});

test('answers the next calls of an operation as test control wants, then as usual', async () => {
  const ask = await platform.signIn('rich');
  const nameIs = async () => (await ask('query Name { user { displayName } }')).user.displayName;
  const error = {
    userMessage: '混雑しています。',
    errorCode: 'BUSY',
    details: [{ path: ['displayName'], type: 'busy', message: '' }],
  };
  // The three settings wait in line and each is used up by one call of `Rename`. The `Name`
  // queries in between have another operation name and leave them alone.
  await platform.control('next', { operation: 'Rename', error });
  await platform.control('next', { operation: 'Rename', drop: 'request' });
  await platform.control('next', { operation: 'Rename', drop: 'answer' });

  await expect(ask(rename, { inputs: { displayName: 'A' } })).rejects.toMatchObject({
    extensions: { userMessage: '混雑しています。', errorCode: 'BUSY', exception: { details: error.details } },
  });
  await expect(ask(rename, { inputs: { displayName: 'B' } })).rejects.toThrow('terminated');
  // A dropped request never ran, so the name is still the old one.
  expect(await nameIs()).toBe('みのり');
  await expect(ask(rename, { inputs: { displayName: 'C' } })).rejects.toThrow('terminated');
  // With a dropped answer the caller sees the same broken connection, but the change was made.
  expect(await nameIs()).toBe('C');
  expect(await ask(rename, { inputs: { displayName: 'D' } })).toEqual({ updateUserProfile: { displayName: 'D' } });

  const seen = (await operations()).map(({ operation, userId, outcome }: Record<string, string>) =>
    [operation, userId, outcome].join(' '),
  );
  expect(seen).toEqual([
    'Rename user-rich error',
    'Rename user-rich dropped',
    'Name user-rich ok',
    'Rename user-rich dropped',
    'Name user-rich ok',
    'Rename user-rich ok',
  ]);
});

test('a mutation sent again with its request id runs once, even while the first is still running; a refused one runs again', async () => {
  const query = `mutation Draw {
    rollGacha(gachaId: "g-point", inputs: { count: 1, rollType: prepaid_point }) { gachaOrder { id gacha { name } } }
  }`;
  // Sends the request by hand to set the same request id each time. The result is undefined if the
  // draw is refused.
  async function draw(account: string) {
    const headers = { 'Content-Type': 'application/json', Authorization: `Bearer ${await platform.openSession(account)}` };
    const body = JSON.stringify({ query, extensions: { requestId: 'one' } });
    const { data } = await (await fetch(`${platform.url}/graphql`, { method: 'POST', headers, body })).json();
    return data?.rollGacha?.gachaOrder.id;
  }
  // Keeps the first draw busy for 50 ms, so that the second arrives while it is still running.
  await platform.control('next', { operation: 'Draw', delayMs: 50 });
  // Two draws go out together and a third follows once both are answered; all three must name one
  // order.
  const [first, ...others] = [...(await Promise.all([draw('rich'), draw('rich')])), await draw('rich')];
  expect(first).toBeTruthy();
  expect(others).toEqual([first, first]);

  // The same request id from another user doesn't return the first user's order. This draw is
  // refused, and the refusal isn't kept: the same id runs anew below.
  expect(await draw('edge')).toBeUndefined();
  // Here the draw succeeds, and resolving a field of its result fails.
  vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  await platform.control('records', { type: 'Gacha', id: 'g-point', set: { price: 1, name: null } });
  const partial = await draw('edge');
  expect(partial).toBeTruthy();
  // The draw itself went through despite the failed field, so sending it again must return that
  // order and not draw once more.
  expect(await draw('edge')).toBe(partial);
});

test('a held call is done when it is released, and never in the world after a reset', async () => {
  const ask = await platform.signIn('rich');
  const nameIs = async () => (await ask('query Name { user { displayName } }')).user.displayName;
  const hold = async () => {
    await platform.control('next', { operation: 'Rename', hold: true });
    const answer = ask(rename, { inputs: { displayName: 'A' } });
    // Waits until the log shows the call as held; otherwise the release or reset could come before
    // the call.
    await expect.poll(async () => (await operations()).at(-1)).toMatchObject({ operation: 'Rename', outcome: 'waiting' });
    // The promise is wrapped in an object because an async function would wait for a bare one, and
    // `hold` would then not return until the call was released.
    return { answer };
  };

  const released = await hold();
  expect(await nameIs()).toBe('みのり');
  await platform.control('release', { operation: 'Rename' });
  await released.answer;
  expect(await nameIs()).toBe('A');

  const dropped = await hold();
  // The expectation is attached before the reset breaks the call off, so the rejection never goes
  // unhandled.
  await Promise.all([expect(dropped.answer).rejects.toThrow('terminated'), platform.control('reset')]);
  expect(await nameIs()).toBe('みのり');
});

test('behind a reverse proxy, files have the address that the browser reaches', async () => {
  const headers = { 'X-Forwarded-Host': 'room-3000.app.example', 'X-Forwarded-Proto': 'https' };
  const { item } = await platform.ask('{ item(id: "s-multi") { thumbnail { front { uri } } } }', {}, headers);
  // Host and protocol both come from the forwarded headers, not from the address the platform
  // listens on.
  expect(item.thumbnail.front.uri).toMatch(/^https:\/\/room-3000\.app\.example\/storage\//);
});

test('keeps secrets out of the log', async () => {
  const signUp = 'mutation ($inputs: SignupAsUserInput!) { signupAsUser(inputs: $inputs) { id } }';
  const inputs = { displayName: 'a', email: 'new@example.com', password: 'my-password' };
  // Whether the sign-up succeeds doesn't matter, only what the log keeps of it.
  await platform.ask(signUp, { inputs }).catch(() => {});
  const [{ operation, variables }] = await operations();
  // The mutation has no name of its own, so the log goes by its field.
  expect(operation).toBe('signupAsUser');
  // Only the password is masked; the other inputs stay readable.
  expect(variables.inputs).toEqual({ ...inputs, password: '•••' });
});

test.each([
  ['a guest', undefined, 'accepted'],
  ['a foreign token', 'Bearer abc.def.ghi', 'Forbidden'],
])('the WebSocket of %s', async (_, authorization, outcome) => {
  const ended = await new Promise((resolve) => {
    // Connects at once instead of with the first subscription, and doesn't retry, so a refusal
    // ends the attempt for good.
    const client = createClient({
      url: `${platform.url.replace('http', 'ws')}/graphql`,
      webSocketImpl: WebSocket,
      connectionParams: { authorization },
      lazy: false,
      retryAttempts: 0,
      // The `closed` handler already reports a refusal; this keeps the client from printing it as
      // well.
      onNonLazyError: () => {},
      on: {
        // Resolves before closing: `dispose` also leads to `closed`, whose later `resolve` has no
        // effect any more.
        connected: () => (resolve('accepted'), void client.dispose()),
        closed: (event) => resolve((event as CloseEvent).reason),
      },
    });
  });
  expect(ended).toBe(outcome);
});

test('test control is for this machine only', async () => {
  // Browsers set this header themselves. The request comes from this machine, yet a page of
  // another site must still be refused.
  const foreignPage = { method: 'POST', headers: { 'Sec-Fetch-Site': 'cross-site' } };
  expect((await fetch(`${platform.url}/__platform/reset`, foreignPage)).status).toBe(403);
});
