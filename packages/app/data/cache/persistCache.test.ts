// @vitest-environment jsdom
import { gql } from '@apollo/client';
import { beforeEach, expect, test, vi } from 'vitest';

const query = gql`{ user { id } liveStream { id token } }`;
const data = { user: { __typename: 'User', id: 'ann' }, liveStream: { __typename: 'LiveStream', id: 'l', token: 'secret' } };

/** The application from its start, on a device that holds `text`. */
async function start(text: string | null, delay = 0) {
  // The account and the queue of writes live in module variables, so a new start needs new
  // modules. They are imported after the reset, and therefore share one account module with each
  // other.
  vi.resetModules();
  const { setCacheAccount } = await import('../client/account');
  const { createCache } = await import('./createCache');
  const { persistCache } = await import('./persistCache');
  const cache = createCache();
  const stored = { text };
  persistCache(cache, {
    // Reads give the text of the start, even after a write. The delay runs on the fake clock, like
    // the restoreTimeout it competes with.
    getItem: () => new Promise((resolve) => setTimeout(resolve, delay, text)),
    setItem: async (_key: string, value: string) => void (stored.text = value),
    removeItem: async () => void (stored.text = null),
  } as never);
  return { cache, stored, setCacheAccount };
}

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/**
 * The sign-in is awaited only after the clock has moved: restoring waits for the storage or for
 * restoreTimeout, 300 ms, and neither ends while the fake clock stands still.
 */
async function signIn(setCacheAccount: (id: string) => Promise<void>, id: string) {
  const done = setCacheAccount(id);
  await vi.advanceTimersByTimeAsync(300);
  await done;
}

const streamWith = (id: string) => ({ ...data, liveStream: { ...data.liveStream, id } });

/**
 * A first visit by ann, which gives the text it leaves on the device. Saving begins minPause, 1000
 * ms, after the first change.
 */
async function storeOnce(visit = data) {
  const { cache, stored, setCacheAccount } = await start(null);
  await signIn(setCacheAccount, 'ann');
  cache.writeQuery({ query, data: visit });
  await vi.advanceTimersByTimeAsync(1000);
  return stored.text ?? '';
}

test('the token of a live stream is not stored on the device', async () => {
  const text = await storeOnce();
  expect(text).toContain('LiveStream:l');
  expect(text).not.toContain('secret');
});

test('an answer that brings nothing new is not stored again', async () => {
  const { cache, stored, setCacheAccount } = await start(null);
  await signIn(setCacheAccount, 'ann');
  const answer = async (token: string) => {
    // Emptied before each answer, so that any text found afterwards comes from a new write.
    stored.text = null;
    cache.writeQuery({ query, data: { ...data, liveStream: { ...data.liveStream, token } } });
    // Longer than minPause, because the pause after a save grows to a hundred times what that save
    // took.
    await vi.advanceTimersByTimeAsync(60_000);
    return stored.text;
  };
  expect(await answer('a')).not.toBeNull();
  expect(await answer('a')).toBeNull();
  expect(await answer('b')).not.toBeNull();
});

test('private data of members is not stored on the device, unlike the artist’s own', async () => {
  const { cache, stored, setCacheAccount } = await start(null);
  await signIn(setCacheAccount, 'ann');
  const fields = 'email fullName gender birthday phoneNumber address { city }';
  const privateData = {
    __typename: 'User',
    fullName: 'Hoshi',
    gender: 'female',
    birthday: '2001-04-30',
    phoneNumber: '0312345678',
    address: { __typename: 'UserAddress', city: 'Kyoto' },
  };
  cache.writeQuery({
    query: gql`{ user { id ${fields} } patron { id user { id displayName ${fields} } } }`,
    data: {
      user: { ...privateData, id: 'ann', email: 'ann@mail' },
      patron: { __typename: 'Patron', id: 'p', user: { ...privateData, id: 'bob', displayName: 'Bob', email: 'bob@mail' } },
    },
  });
  await vi.advanceTimersByTimeAsync(1000);
  const { data } = JSON.parse(stored.text ?? '');
  expect(data['User:ann']).toMatchObject({ ...privateData, email: 'ann@mail' });
  // An exact match, so any private field that slips through fails the test. The address goes as a
  // whole, since the check looks at the User that holds it.
  expect(data['User:bob']).toEqual({ __typename: 'User', id: 'bob', displayName: 'Bob' });
});

// The stored text is ann's in all three cases. A delay of 400 ms exceeds the 300 ms that restoring
// waits.
test.each([
  ['its owner', 'ann', 0, 'ann'],
  ['nobody else', 'bob', 0, undefined],
  ['nobody when the device reads too slowly', 'ann', 400, undefined],
])('a kept cache comes back for %s', async (_, account, delay, shown) => {
  const { cache, setCacheAccount } = await start(await storeOnce(), delay);
  await signIn(setCacheAccount, account);
  // Lets the slow read finish too, which shows that its late result is dropped and not merely
  // missing so far.
  await vi.advanceTimersByTimeAsync(500);
  // Partial data is needed even for the owner: the token was never stored, so the full query can't
  // be answered from a restored cache.
  expect(cache.read<typeof data>({ query, optimistic: false, returnPartialData: true })?.user?.id).toBe(shown);
});

// The visit with a million characters never fits. Ann's small text stays, as it was restored and
// is below half the limit. Bob restores nothing, so the old text is removed. The long id of
// 250,000 characters appears as record key, in the reference and in the record: about 750,000 in
// all, which still fits when first stored but is over half the limit, so it is removed.
test.each([
  ['leaves what its owner saw before', 'ann', data, true],
  ['leaves nothing of somebody else', 'bob', data, false],
  ['leaves nothing that has grown over many visits', 'ann', streamWith('y'.repeat(250_000)), false],
])('a cache that is too large to store %s', async (_, account, visit, stays) => {
  const before = await storeOnce(visit);
  const { cache, stored, setCacheAccount } = await start(before);
  await signIn(setCacheAccount, account);
  cache.writeQuery({ query, data: streamWith('x'.repeat(1_000_000)) });
  await vi.advanceTimersByTimeAsync(1000);
  expect(stored.text).toBe(stays ? before : null);

  // An empty cache must clear the device even where the older data was kept just before.
  await cache.reset();
  await vi.advanceTimersByTimeAsync(600_000);
  expect(stored.text).toBeNull();
});

test('a stored cache of another version is not read', async () => {
  // The account still matches, so only the version can be the reason for refusing the text.
  const { cache, setCacheAccount } = await start((await storeOnce()).replace(/"version":"\w+"/, '"version":"old"'));
  await signIn(setCacheAccount, 'ann');
  expect(cache.extract().ROOT_QUERY?.user).toBeUndefined();
});

// The first and third text fail to parse, the other two parse but have no data. The last one names
// the right account, which must not be enough.
test.each(['', 'null', '{', '{"account":"ann"}'])('an unreadable stored cache (%s) is ignored', async (text) => {
  const { cache, setCacheAccount } = await start(text);
  await signIn(setCacheAccount, 'ann');
  cache.writeQuery({ query, data });
  expect(cache.readQuery({ query })).toMatchObject(data);
});
