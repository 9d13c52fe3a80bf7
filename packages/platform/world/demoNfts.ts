/*
 * Creates items with chains, copies of them and tokens for some of the copies, then registers
 * further items for a chain and issues three more tokens. `issue` looks up the copy, its item and
 * its owner at the moment of the call, so these have to be stored first. The last part also relies
 * on items and copies from demoItems.ts, so `fillItems` has to run before `fillNfts`.
 */
import { day, hour, minute } from './clock.ts';
import { collections, itemsOfCollection } from './collections.ts';
import { items, type NftChain, type Serial, serials } from './items.ts';
import { type NftToken, nftTokens } from './nftTokens.ts';
import { users } from './people.ts';

const polygon = (royalty: number): NftChain[] => [{ chainName: 'polygon', royalty }];

/** The wallet of a fan who has deleted the account; the token stays on the chain. */
const formerWallet = '0x7d1afa7b718fb893db30a3abc0cfc608aacfebb0';

interface Seed {
  id: string;
  title: string;
  chains: NftChain[];
  /**
   * `tokenId` belongs to the copy itself. `token` decides whether a token record is stored: left
   * out there is none, and `{}` gives one with the default values.
   */
  copies: (Partial<Serial> & { token?: Partial<NftToken> })[];
}

const ownerId = 'user-other';

const seeds = (start: number): Seed[] => [
  {
    id: 'n-mint',
    title: '永遠になる朝',
    chains: polygon(10),
    copies: [
      { ownerId },
      { ownerId, tokenId: '520102' },
      { ownerId, tokenId: '520103', token: {} },
      { ownerId, tokenId: '520104', token: { readyAt: start + hour } },
      { ownerId, tokenId: '520105', token: { hasFailed: true } },
      { ownerId, tokenId: '520106' },
      { ownerId: 'user-edge', tokenId: '520107' },
    ],
  },
  {
    id: 'n-long',
    title: '名前の長い朝',
    chains: polygon(0),
    copies: [
      { ownerId, tokenId: '12345678' },
      { ownerId, tokenId: '123456789' },
    ],
  },
  {
    id: 'n-chain',
    title: '知らない鎖の朝',
    chains: [{ chainName: 'lirelchain', royalty: 2.5 }],
    copies: [{ ownerId, tokenId: '77' }],
  },
  { id: 'n-none', title: 'だれのものでもない朝', chains: polygon(5), copies: [] },
];

/** Items whose copies can be issued as NFTs, and copies that have been. */
export function fillNfts(start: number) {
  // The chain is the first one of the item, or `polygon` if there is none. The address is that of
  // the owner's wallet, or `formerWallet` if none is found. By default the token is ready a minute
  // after its creation; `token` can replace these values.
  const issue = (serialId: string, token: Partial<NftToken> = {}) => {
    const serial = serials.get(serialId);
    const createdAt = start - 10 * day;
    nftTokens.put({
      id: serialId,
      chain: items.get(serial?.itemId)?.chains?.[0]?.chainName ?? 'polygon',
      ownedByUserAddress: users.get(serial?.ownerId)?.cryptoWallet?.address ?? formerWallet,
      createdAt,
      readyAt: createdAt + minute,
      ...token,
    });
  };

  for (const { id, title, chains, copies } of seeds(start)) {
    items.put({
      id,
      title,
      chains,
      artistId: 'artist-1',
      type: 'wallpaper',
      description: '持っているシリアルをNFTにできる背景です。',
      rarityId: 'rare',
      front: '/storage/items/i-wallpaper.webp',
      back: null,
      thumbnailType: 'rectangle',
      issuedNumber: 100,
      resource: null,
      wallpaper: { picture: { uri: '/storage/wallpapers/dawn-window.webp' }, sound: null },
      isPublished: true,
      createdAt: start - 85 * day,
    });
    // `token` is split off so that it is not stored with the copy. Of `n-mint`, copies 3, 4 and 5
    // get one: ready, ready an hour after `start`, and failed.
    copies.forEach(({ token, ...copy }, index) => {
      const serial = serials.put({
        id: `${id}-${index + 1}`,
        itemId: id,
        serialNumber: index + 1,
        ownerId: null,
        obtainedAt: start - 60 * day + index * minute,
        isProtected: false,
        usedAt: null,
        expiredAt: null,
        ...copy,
      });
      if (token) issue(serial.id, token);
    });
  }

  // Registration comes before the `issue` calls below, which read the chain from the item.
  const register = (itemId: string, chains: NftChain[]) => items.patch(itemId, { chains, voucherAt: start - 15 * day });
  for (const itemId of ['plain-27', 'plain-28', 's-nft']) register(itemId, polygon(5));
  for (const { itemId } of itemsOfCollection('col-nft')) register(itemId, collections.get('col-nft')?.nft?.chains ?? []);

  // This is the id that `give` in demoItems.ts makes for copy 1 of `plain-27`.
  issue('s-plain-27-1');
  // Its registration is still under way in every test.
  issue('s-plain-28-1', { readyAt: start + 3650 * day });
  issue('s-c-ticket-31');
}
