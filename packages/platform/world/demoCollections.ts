import { day, minute } from './clock.ts';
import { type Collection, collectionItems, collections, userCollectionId, userCollections } from './collections.ts';
import { plainItemIds } from './demoItems.ts';
import { serials } from './items.ts';

interface Seed extends Partial<Collection> {
  id: string;
  title: string;
  /** Items by label; the key "" holds those of a collection without labels. */
  itemsByLabel?: Record<string, readonly string[]>;
}

/** Collections that only the artist's console shows, except for the one with NFTs. */
const consoleSeeds = (start: number): Seed[] => [
  {
    id: 'col-soon',
    title: 'もうすぐ開く扉',
    description: '二分後に公開されます。',
    thumbnail: '/storage/collections/more-26.webp',
    openedAt: start + 2 * minute,
    createdAt: start - day,
    itemsByLabel: { '': ['s-free', 's-member', 's-last'] },
  },
  {
    id: 'col-hidden',
    title: '準備中のアルバム',
    thumbnail: '/storage/collections/more-27.webp',
    status: 'unpublished',
    createdAt: start - 2 * day,
    itemsByLabel: { '': ['s-nine', 's-ten', 's-sold'] },
  },
  {
    id: 'col-ended',
    title: '夏だけの絵日記',
    description: '公開期間は終了しました。',
    thumbnail: '/storage/collections/more-28.webp',
    endedAt: start - day,
    createdAt: start - 3 * day,
    itemsByLabel: { '': ['s-done', 's-owned', 's-stopped', 's-01'] },
  },
  {
    id: 'col-nft',
    title: '刻まれた歌',
    description: 'ここにあるアイテムはNFTにできます。',
    thumbnail: '/storage/collections/more-29.webp',
    nft: { salesType: 'user_activation', chains: [{ chainName: 'polygon', royalty: 5 }] },
    createdAt: start - 15 * day,
    itemsByLabel: { '': ['i-audio-drm', 'i-video-drm', 'i-avatar'] },
  },
];

const seeds: Seed[] = [
  {
    id: 'col-labels',
    title: '四季のアルバム',
    description: '季節ごとに集めるアルバムです。',
    itemsByLabel: { 春と夏: [...plainItemIds.slice(0, 28), 'i-want', 'i-nobody'], 秋: ['i-image', 'i-owners'], 冬: [] },
  },
  {
    id: 'col-plain',
    title: 'はじまりの歌',
    itemsByLabel: { '': ['i-audio', 'i-video', 'i-magazine', 'i-want', 'i-nobody', 'i-qr'] },
  },
  { id: 'col-done', title: '路上ライブの記録', itemsByLabel: { '': plainItemIds.slice(0, 5) } },
  { id: 'col-zero', title: '近日公開' },
  {
    id: 'col-far',
    title: '遠い星',
    thumbnail: '/storage/collections/more-08.webp',
    itemsByLabel: { '': ['i-want', 'i-nobody', 's-03', 's-05', 's-07'] },
  },
  ...Array.from({ length: 25 }, (_, index) => ({
    id: `col-${String(index + 1).padStart(2, '0')}`,
    title: `デイリーコレクション Vol.${index + 1}`,
    thumbnail: `/storage/collections/more-${String(index + 1).padStart(2, '0')}.webp`,
    itemsByLabel: { '': [plainItemIds[30 + (index % 15)], 'i-nobody'] },
  })),
];

export function fillCollections(start: number) {
  [...seeds, ...consoleSeeds(start)].forEach(({ itemsByLabel = {}, ...seed }, index) => {
    const labels = Object.keys(itemsByLabel).filter(Boolean);
    const collection = collections.put({
      artistId: 'artist-1',
      description: null,
      thumbnail: `/storage/collections/${seed.id}.webp`,
      labels: labels.map((name, number) => ({ id: `${seed.id}-label-${number + 1}`, name })),
      status: 'published',
      openedAt: start - 50 * day,
      // The first of the list is the newest.
      createdAt: start - (20 + index) * day,
      ...seed,
    });
    Object.entries(itemsByLabel).forEach(([label, itemIds], section) =>
      itemIds.forEach((itemId, number) =>
        collectionItems.put({
          id: `${collection.id}-${section}-${number + 1}`,
          collectionId: collection.id,
          itemId,
          labelId: collection.labels.find(({ name }) => name === label)?.id ?? null,
          order: section * 1000 + number,
        }),
      ),
    );
  });

  const begin = (userId: string, collectionId: string, daysAgo: number) =>
    userCollections.put({ id: userCollectionId(userId, collectionId), userId, collectionId, createdAt: start - daysAgo * day });

  // A fan who has given the last card away keeps the collection.
  const daily = (number: number) => `col-${String(number).padStart(2, '0')}`;
  const begun = ['col-labels', 'col-plain', 'col-done', ...[1, 2, 3, 4, 5, 6, 7].map(daily), 'col-zero', 'col-far'];
  begun.forEach((id, index) => begin('user-rich', id, index + 1));
  for (let number = 1; number <= 25; number += 1) begin('user-edge', daily(number), number);
  begin('user-edge', 'col-labels', 30);

  // An artist may own what they made, and more than once.
  begin('artist-1', 'col-labels', 1);
  for (const serialNumber of [2, 3]) {
    serials.put({
      id: `s-plain-07-${serialNumber}`,
      itemId: 'plain-07',
      serialNumber,
      ownerId: 'artist-1',
      obtainedAt: start - day,
      isProtected: false,
      usedAt: null,
      expiredAt: null,
    });
  }
}
