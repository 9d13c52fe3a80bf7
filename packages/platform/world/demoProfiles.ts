/*
 * Gives `user-edge` a collection of wallpapers and avatars, and sets up two custom profiles.
 * `give` writes the three records that belong together for each item: the item, its only serial
 * and a free order. It also moves a shared clock on, so the order of the calls is the order in
 * which the items were obtained.
 */
import { day, hour } from './clock.ts';
import { customProfiles, type Item, itemOrders, items, serials } from './items.ts';

const picture = (path: string) => `/storage/${path}.webp`;

/**
 * Each entry is both the name of an image file and a key of `names`. A place without a title there
 * would show up as "undefined" in the wallpaper's title.
 */
const places = ['aurora-hills', 'quiet-sea', 'dawn-window', 'violet-stage'];
const names: Record<string, string> = {
  'aurora-hills': 'オーロラの丘',
  'quiet-sea': '凪の海',
  'dawn-window': '夜明け前の窓辺',
  'violet-stage': '紫のステージ',
};

/**
 * Includes `wall-film`, which is why the loop below stops at 44.
 */
const count = 45;

/** A still image with its video. */
const video = {
  uri: picture('wallpapers/violet-stage'),
  dashUri: '/storage/media/film-encrypted.mpd',
  licence: { keyId: '6c6972656c2d66696c6d2d3030303031', key: '3f1c9a52e07b4d68a1f5c2309be47d16' },
};

/** Wallpapers and avatars that fans can choose for their profile. `user-edge` has more than fit on one page. */
export function fillProfiles(start: number) {
  // Starts 20 days after the items' creation and grows by an hour with each call, so no two
  // serials share a time and `figure-star`, given last, is the newest.
  let obtainedAt = start - 100 * day;
  function give(item: Pick<Item, 'id' | 'title' | 'type' | 'front'> & Partial<Item>) {
    obtainedAt += hour;
    // The item is spread last, so that it can replace any of these defaults.
    items.put({
      artistId: 'artist-2',
      description: null,
      rarityId: 'common',
      back: null,
      thumbnailType: 'square',
      issuedNumber: null,
      resource: null,
      isPublished: true,
      createdAt: start - 120 * day,
      ...item,
    });
    serials.put({
      id: `s-${item.id}-1`,
      itemId: item.id,
      serialNumber: 1,
      ownerId: 'user-edge',
      obtainedAt,
      isProtected: false,
      usedAt: null,
      expiredAt: null,
    });
    itemOrders.put({ id: `o-${item.id}`, userId: 'user-edge', itemId: item.id, price: 0, createdAt: obtainedAt });
  }

  for (let number = 1; number < count; number += 1) {
    const place = places[number % places.length];
    const front = picture(`wallpapers/${place}`);
    const wallpaper = { picture: { uri: front }, sound: null };
    const id = `wall-${String(number).padStart(2, '0')}`;
    give({ id, title: `${names[place]} ${number}`, type: 'wallpaper', front, wallpaper });
  }
  give({
    id: 'wall-film',
    title: '動くステージ',
    type: 'wallpaper',
    front: video.uri,
    wallpaper: { picture: video, sound: null },
  });

  for (const [costume, title] of Object.entries({ gold: '金色の衣装', sea: '海色の衣装', star: '星の衣装' })) {
    const front = picture(`avatars/singer-${costume}`);
    give({ id: `figure-${costume}`, title, type: 'avatar', front, avatar: { picture: { uri: front }, voice: null } });
  }

  // The avatar must be one that was given above: `figure-star` comes from the `star` key of the
  // costumes.
  customProfiles.put({ id: 'user-edge', avatarItemId: 'figure-star', wallpaperItemId: null });
  customProfiles.put({ id: 'user-other', avatarItemId: null, wallpaperItemId: null });
}
