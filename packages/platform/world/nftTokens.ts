import { createHash } from 'node:crypto';
import { minute, now } from './clock.ts';
import { items, type NftChain, type Serial } from './items.ts';
import { type Row, table } from './store.ts';

/** The NFT of a copy. It has the copy's id, and outlives its owner's account. */
export interface NftToken extends Row {
  chain: string;
  /** The wallet that gets it. */
  ownedByUserAddress: string;
  createdAt: number;
  /** When the chain has finished minting it. */
  readyAt: number;
  hasFailed?: boolean;
}

export const nftTokens = table<NftToken>('NftToken');

/** How long the chain takes. */
const registration = minute / 3;
const minting = minute / 2;

export function statusOf({ readyAt, hasFailed }: NftToken) {
  if (hasFailed) return 'failed';
  return readyAt <= now() ? 'completed' : 'processing';
}

/** The NFT of a copy, also while it is being minted. */
export function issuedToken(serialId: string) {
  const token = nftTokens.get(serialId);
  return token?.hasFailed ? undefined : token;
}

export function isNft(serialId: string) {
  const token = nftTokens.get(serialId);
  return !!token && statusOf(token) === 'completed';
}

/** The copy's token id on the chain, once its item is registered there. */
export function tokenIdOf({ id, itemId, tokenId }: Serial): string | null {
  if (tokenId) return tokenId;
  const { voucherAt } = items.get(itemId) ?? {};
  if (voucherAt === undefined || now() < voucherAt + registration) return null;
  return String(createHash('sha256').update(id).digest().readUIntBE(0, 6));
}

/** Registers an item on chains, so that owners can issue their copies as NFTs. */
export const registerItem = (itemId: string, chains: NftChain[]) => items.patch(itemId, { chains, voucherAt: now() });

/** The path of the metadata that wallets read to show an NFT. */
export const metadataPath = (itemId: string) => `/storage/contracts/MorvelDigitalItem/items/${itemId}/metadata.json`;

export const mint = (serialId: string, chain: string, ownedByUserAddress: string) =>
  nftTokens.put({ id: serialId, chain, ownedByUserAddress, createdAt: now(), readyAt: now() + minting });
