/*
 * Sends signed registration requests for an NFT item to a platform started for these tests and
 * checks how the relay answers. A request carries two signatures: one on the voucher for the item,
 * and one on the forward request that wraps the encoded contract call. The send function builds
 * both from a set of valid values, of which a test replaces a few, so a refusal can be traced to
 * what was replaced.
 */
import { Interface, Wallet } from 'ethers';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import settings from '../settings.json' with { type: 'json' };
import { startForTest } from '../testing/startForTest.ts';
import { minute } from '../world/clock.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(async () => {
  // The reset comes first, because the item is then put into the collection that the valid request
  // counts on. Outside of it, the item would be refused for that reason alone, whatever a test
  // replaces.
  await platform.control('reset');
  await add('i-audio-gone');
});
afterAll(() => platform.close());

const artistWallet = new Wallet('11'.repeat(32));
const otherWallet = new Wallet('22'.repeat(32));
const { ItemRegisterer, forwarderAddress } = settings.nft.contractAddress;

const add = async (itemId: string, collectionId = 'col-nft') =>
  (await platform.signIn('artist'))(
    `mutation { addItemToCollection(collectionId: "${collectionId}", itemId: "${itemId}") { id } }`,
  );

/**
 * The service's own interface has only the first function, so a call of the second can't be
 * decoded there.
 */
const contract = new Interface([
  'function registerItemVoucherByCreator((string artistId, string itemId, string tokenURI, bytes signatureByCreator) voucher)',
  'function pause()',
]);

/**
 * The order of the fields is part of the type hash that EIP-712 signs, so the same values in
 * another order give another signature.
 */
const fields = (record: Record<string, string>) => Object.entries(record).map(([name, type]) => ({ name, type }));
const forwardFields = { from: 'address', to: 'address', value: 'uint256', gas: 'uint256', nonce: 'uint256', data: 'bytes' };

const valid = {
  account: 'artist',
  itemId: 'i-audio-gone',
  /** Whose item it is. */
  owner: 'artist-1',
  artistId: 'artist-1',
  tokenURI: undefined as string | undefined,
  to: ItemRegisterer,
  value: 0,
  gas: 1_000_000,
  nonce: '0',
  method: 'registerItemVoucherByCreator',
  voucherOrder: { itemId: 'string', artistId: 'string', tokenURI: 'string' } as Record<string, string>,
  voucherChain: 137,
  voucherWallet: artistWallet,
  forwarder: forwarderAddress,
  forwardVersion: '0.0.1',
  forwardChain: 137,
  forwardWallet: artistWallet,
};

/** Signs and sends a request as the client does, except for the values that a test replaces. */
async function send(broken: Partial<typeof valid> = {}) {
  const { account, itemId, artistId, to, value, gas, nonce, ...how } = { ...valid, ...broken };
  // Only a replaced owner is written. The valid request relies on the owner that the item already
  // has.
  if (broken.owner) await platform.control('records', { type: 'Item', id: itemId, set: { artistId: broken.owner } });
  // The default needs the platform's address, which isn't known until beforeAll has run.
  const tokenURI = how.tokenURI ?? `${platform.url}/storage/contracts/MorvelDigitalItem/items/${itemId}/metadata.json`;
  const signatureByCreator = await how.voucherWallet.signTypedData(
    { name: 'Morvel Digital Item', version: '1', chainId: how.voucherChain, verifyingContract: ItemRegisterer },
    { ItemVoucher: fields(how.voucherOrder) },
    { itemId, artistId, tokenURI },
  );
  const data =
    how.method === 'pause'
      ? contract.encodeFunctionData('pause')
      : contract.encodeFunctionData('registerItemVoucherByCreator', [{ artistId, itemId, tokenURI, signatureByCreator }]);
  // The sender stays the artist's wallet even when another one signs, so the recovered signer then
  // differs from it.
  const request = { value, gas, nonce, to, from: artistWallet.address, data };
  const signature = await how.forwardWallet.signTypedData(
    {
      name: 'MinimalForwarder',
      version: how.forwardVersion,
      chainId: how.forwardChain,
      verifyingContract: how.forwarder,
    },
    { ForwardRequest: fields(forwardFields) },
    request,
  );
  const answer = await fetch(`${platform.url}/functions/relay`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      ...(account && { Authorization: `Bearer ${await platform.openSession(account)}` }),
    },
    body: JSON.stringify({ signature, request }),
  });
  // Gives the word in the body, such as "success", or the number of a failed response, such as
  // 401.
  return answer.ok ? (await answer.json()).status : answer.status;
}

const chainsOf = async (itemId: string) =>
  (await (await platform.signIn('artist'))(`{ item(id: "${itemId}") { nft { chains { chainName } } } }`)).item.nft.chains;

test("a signed voucher lets the item's owners issue it 20 seconds later, and counts once", async () => {
  const fan = await platform.signIn('rich');
  const tokenId = async () =>
    (await fan('{ portfolio(id: "i-audio-gone") { serials { tokenId } } }')).portfolio.serials[0].tokenId;
  expect(await send()).toBe('success');
  expect(await tokenId()).toBeNull();
  await platform.control('clock', { advanceMs: minute / 3 });
  expect(await tokenId()).toMatch(/^\d+$/);

  // The nonce is "0" again although the count is now 1. The service finds the item registered and
  // answers before it compares nonces, so the count stays 1 and the next item needs nonce "1", not
  // "2".
  expect(await send()).toBe('success');
  await add('i-video-none');
  expect(await send({ itemId: 'i-video-none', nonce: '2' })).toBe('error');
  expect(await send({ itemId: 'i-video-none', nonce: '1' })).toBe('success');
});

// The third value is the expected answer, "error" if left out. The fan's row replaces the artist
// id and the owner together, so that these agree and the account is refused for not being an
// artist's.
test.each<[string, Partial<typeof valid>, unknown?]>([
  ['a guest', { account: '' }, 401],
  ['a fan', { account: 'rich', artistId: 'user-rich', owner: 'user-rich' }],
  ["another artist's id", { artistId: 'artist-2' }],
  ["an item that isn't in a collection with NFTs", { itemId: 'i-audio' }],
  ["another artist's item", { owner: 'artist-2' }],
  ['an unknown item', { itemId: 'nothing' }],
  ["another item's metadata", { tokenURI: 'https://example.com/metadata.json' }],
  ['another contract', { to: forwarderAddress }],
  ['coins along with it', { value: 1 }],
  ['more gas', { gas: 2_000_000 }],
  ['a nonce that is still to come', { nonce: '1' }],
  ['another call', { method: 'pause' }],
  ['a voucher in the order of the call', { voucherOrder: { artistId: 'string', itemId: 'string', tokenURI: 'string' } }],
  ['a voucher for another chain', { voucherChain: 1 }],
  ["a voucher of somebody else's wallet", { voucherWallet: otherWallet }],
  ['a request to another forwarder', { forwarder: ItemRegisterer }],
  ['a request of another version', { forwardVersion: '1' }],
  ['a request for another chain than the voucher', { forwardChain: 80_001 }],
  ["a request of somebody else's wallet", { forwardWallet: otherWallet }],
])('refuses %s', async (_, broken, answer = 'error') => {
  expect(await send(broken)).toBe(answer);
  expect(await chainsOf('i-audio-gone')).toBeNull();
});
