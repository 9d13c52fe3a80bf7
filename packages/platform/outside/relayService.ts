import { Interface, verifyTypedData } from 'ethers';
import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { readSession } from '../identity/tokens.ts';
import settings from '../settings.json' with { type: 'json' };
import { collectionItems, collections } from '../world/collections.ts';
import { items } from '../world/items.ts';
import { metadataPath, registerItem } from '../world/nftTokens.ts';
import { isArtist } from '../world/people.ts';
import { transaction } from '../world/store.ts';
import { forwarderNonces } from '../world/wallets.ts';
import { chainIds } from './chainService.ts';

const { ItemRegisterer, forwarderAddress } = settings.nft.contractAddress;

interface ForwardRequest {
  from: string;
  to: string;
  value: number;
  gas: number;
  nonce: string;
  data: string;
}

interface RelayInput {
  request: ForwardRequest;
  signature: string;
}

const registration = new Interface([
  'function registerItemVoucherByCreator((string artistId, string itemId, string tokenURI, bytes signatureByCreator) voucher)',
]);

const forwardTypes = {
  ForwardRequest: [
    { name: 'from', type: 'address' },
    { name: 'to', type: 'address' },
    { name: 'value', type: 'uint256' },
    { name: 'gas', type: 'uint256' },
    { name: 'nonce', type: 'uint256' },
    { name: 'data', type: 'bytes' },
  ],
};

const voucherTypes = {
  ItemVoucher: [
    { name: 'itemId', type: 'string' },
    { name: 'artistId', type: 'string' },
    { name: 'tokenURI', type: 'string' },
  ],
};

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Whether a call may be relayed. A sender, data or signature that is no such thing shows when the voucher is read. */
function isRelayInput(body: Record<string, unknown>): body is Record<string, unknown> & RelayInput {
  const { to, value, gas, nonce } = (body.request ?? {}) as Record<string, unknown>;
  return (
    isSame(String(to), ItemRegisterer) && value === 0 && gas === 1_000_000 && typeof nonce === 'string' && /^\d+$/.test(nonce)
  );
}

/** Decodes the contract call. Returns its voucher if the sender has signed both, for one of the chains. */
function readVoucher({ request, signature }: RelayInput) {
  try {
    const [voucher] = registration.decodeFunctionData('registerItemVoucherByCreator', request.data);
    for (const chainId of Object.values(chainIds)) {
      const forwarder = { name: 'MinimalForwarder', version: '0.0.1', chainId, verifyingContract: forwarderAddress };
      const registerer = { name: 'Morvel Digital Item', version: '1', chainId, verifyingContract: ItemRegisterer };
      const signers = [
        verifyTypedData(forwarder, forwardTypes, request, signature),
        verifyTypedData(registerer, voucherTypes, voucher, voucher.signatureByCreator),
      ];
      if (signers.every((signer) => isSame(signer, request.from))) return voucher;
    }
  } catch {
    // Another call, or no signature at all.
  }
  return undefined;
}

/** The NFT settings of the collection that contains the artist's item. */
function findNft(artistId: string, itemId: string) {
  const entry = collectionItems.find((each) => each.itemId === itemId);
  return items.get(itemId)?.artistId === artistId ? collections.get(entry?.collectionId)?.nft : undefined;
}

/** Registers an item on the chain if its artist has signed it; returns whether it is registered. */
function register(body: Record<string, unknown>, artistId: string, origin: string) {
  if (!isRelayInput(body)) return false;
  const voucher = readVoucher(body);
  if (voucher?.artistId !== artistId || voucher.tokenURI !== origin + metadataPath(voucher.itemId)) return false;
  const { itemId } = voucher;
  const nft = findNft(artistId, itemId);
  if (!nft) return false;
  // The same request again, after a lost response.
  if (items.get(itemId)?.voucherAt) return true;

  const sender = body.request.from.toLowerCase();
  const { count = 0 } = forwarderNonces.get(sender) ?? {};
  if (Number(body.request.nonce) !== count) return false;
  transaction(() => {
    forwarderNonces.put({ id: sender, count: count + 1 });
    registerItem(itemId, nft.chains);
  });
  return true;
}

/** The tenant's endpoint for meta-transactions: the artist signs the registration of an NFT, and a relay pays the chain's fee. */
export async function relayService(call: Call) {
  if (!(await applyIntercept(call, 'relay'))) return;
  const account = readSession(call.header('authorization')?.replace(/^Bearer\s+/i, ''))?.account;
  if (!account) return call.send(401, 'text/plain', 'Sign in first.');
  const isDone = isArtist(account) && register(await call.json(), account.id, call.origin);
  return call.sendJson({ status: isDone ? 'success' : 'error' });
}
