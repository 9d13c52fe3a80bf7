/*
 * Resolves the fields of an NFT token and lets a fan request one for a copy they own. A token
 * shares its id with the serial it stands for, so the resolvers look up the serial, and through it
 * the item, by the token's id. The owner's address and the detail page stay null until the token's
 * status is completed.
 */
import { items, serials } from '../world/items.ts';
import { metadataPath, mint, type NftToken, nftTokens, statusOf, tokenIdOf } from '../world/nftTokens.ts';
import { type Resolvers, viewer } from './context.ts';
import { notFound, Refusal } from './refusal.ts';

const notRegistered = () =>
  new Refusal(
    { ja: 'このアイテムはまだNFTを発行できません。', en: 'No NFT can be created of this item yet.' },
    { errorCode: 'ITEM_NOT_REGISTERED' },
  );

const alreadyIssued = () =>
  new Refusal(
    { ja: 'このアイテムのNFTはすでに申請されています。', en: 'An NFT of this item has already been requested.' },
    { errorCode: 'NFT_ALREADY_ISSUED' },
  );

const walletMissing = () =>
  new Refusal(
    { ja: 'NFTの発行には、仮想通貨ウォレットの連携が必要です。', en: 'Please connect a cryptocurrency wallet to create an NFT.' },
    { errorCode: 'NEED_CRYPTO_WALLET' },
  );

const ifCompleted = <Value>(token: NftToken, value: Value) => (statusOf(token) === 'completed' ? value : null);

/** NFTs of copies of items. */
export const nftResolvers: Resolvers = {
  NftToken: {
    metadata({ id }: NftToken) {
      const serial = serials.get(id);
      return { item: { item: items.get(serial?.itemId), itemSerial: serial } };
    },
    ownedByUserAddress: (token: NftToken) => ifCompleted(token, token.ownedByUserAddress),
    status: statusOf,
    tokenDetailUri: (token: NftToken, _: unknown, { origin }) => ifCompleted(token, `${origin}/pages/nft?id=${token.id}`),
    tokenId({ id }: NftToken) {
      const serial = serials.get(id);
      return serial ? tokenIdOf(serial) : null;
    },
    tokenURI: ({ id }: NftToken, _: unknown, { origin }) => origin + metadataPath(serials.get(id)?.itemId ?? ''),
  },

  Mutation: {
    mintItemNft(_: unknown, { inputs }: { inputs: { itemId: string; serialId: string } }, context) {
      const { id: userId, cryptoWallet } = viewer(context);
      const serial = serials.get(inputs.serialId);
      // An unknown serial, a serial of another item and a copy owned by another fan all get the
      // same answer. A missing serial fails the first comparison, so the second one can read it.
      if (serial?.itemId !== inputs.itemId || serial.ownerId !== userId) throw notFound();
      // The first chain listed for the item is the one used; an item without chains is refused
      // below.
      const [chain] = items.get(serial.itemId)?.chains ?? [];
      if (!chain || !tokenIdOf(serial)) throw notRegistered();
      // Tokens are stored under the serial's id, which limits a copy to one request.
      if (nftTokens.get(serial.id)) throw alreadyIssued();
      if (!cryptoWallet?.address) throw walletMissing();
      return mint(serial.id, chain.chainName, cryptoWallet.address);
    },
  },
};
