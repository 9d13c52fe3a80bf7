/*
 * Checks for every item type that the input holds that type's own fields and none that belong to
 * another.
 */
import { expect, test } from 'vitest';
import { ItemType } from '~/data/types/schema.generated';
import { newItemForm } from '../shared/itemForm';
import { createItemInput } from './createItemInput';

/**
 * Filled for several types at once, so a field that leaks into the wrong type makes the comparison
 * fail. The empty audio ID shows that a wallpaper leaves it out, while an image passes it on as it
 * is.
 */
const everything = {
  resourceId: 'file',
  wallpaperResources: { wallpaperResourceId: 'wall', audioResourceId: '' },
  avatarResources: { avatarResourceId: 'figure', voiceResourceId: 'voice' },
  metadata: {
    merch: { receptionPeriod: { endedAt: '2024/05/31' } },
    ticket: { description: 'Entry', note: null, expirationTerm: null },
  },
};
const common = 'artistId copyrights description isPremium issuedNumber purchaseLimitByUser thumbnail thumbnailType title type';

test.each([
  [ItemType.Audio, { resourceId: 'file' }],
  [ItemType.Video, { resourceId: 'file' }],
  [ItemType.Magazine, { resourceId: 'file' }],
  [ItemType.Wallpaper, { resourceId: null, isDownloadable: true, wallpaperResources: { wallpaperResourceId: 'wall' } }],
  [ItemType.Avatar, { resourceId: null, avatarResources: everything.avatarResources }],
  [ItemType.Merch, { isDownloadable: false, metadata: { merch: everything.metadata.merch } }],
  [ItemType.Ticket, { metadata: { ticket: everything.metadata.ticket } }],
  [ItemType.Image, { ...everything, isDownloadable: true }],
])('a new %s that is not for sale sends what belongs to its type, and no price', (type, own) => {
  // The form still holds a price of 300 although it isn't for sale, and the expected price is 0.
  const input = createItemInput({ ...newItemForm(type), ...everything, hasPrice: false, price: 300 }, 'artist-1');
  // The common values are copied from the result itself, so the comparison is really about the
  // price and the type's own fields.
  const shared = Object.fromEntries(common.split(' ').map((field) => [field, input[field as 'title']]));
  expect(input).toEqual({ ...shared, price: 0, ...own });
});
