/*
 * Checks what updateItemInput sends for a changed form, and that a merch deadline keeps its day on
 * the way through toItemForm and back. Each row of the table gives a change, the item type, the
 * changed form fields and the part of the input that must then differ from the input for an
 * unchanged form.
 */
import { expect, test, vi } from 'vitest';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { ItemThumbnailType, ItemType } from '~/data/types/schema.generated';
import { type ConsoleItemForm, newItemForm } from '../shared/itemForm';
import { toItemForm } from './toItemForm';
import { updateItemInput } from './updateItemInput';

const old = { id: 'old', resourceName: 'old', imageUrl: '/old' };
/**
 * The upload path is what marks a file as new. `old` has none, so it counts as stored.
 */
const fresh = { id: 'new', resourceName: 'new', imageUrl: '/new', imageUploadPath: 'tmp/new' };
const files = { resource: old, wallpaperResource: old, avatarResource: old, thumbnailResource: old, thumbnailBackResource: old };

const noTicket = { description: '', note: null, expirationTerm: null };
/**
 * The keys that are sent even when nothing has changed. The others, such as isPremium or resource,
 * must be absent then.
 */
const keys = 'title description price issuedNumber purchaseLimitByUser metadata thumbnail thumbnailBack';

test.each<[string, ItemType, Partial<ConsoleItemForm>, object]>([
  ['nothing', ItemType.Audio, {}, { thumbnail: '', thumbnailBack: '' }],
  ['its file', ItemType.Audio, { resource: fresh }, { resource: { tmpPath: 'tmp/new' } }],
  ['its music, taken away', ItemType.Wallpaper, { resource: null }, { resource: null }],
  ['its picture', ItemType.Wallpaper, { wallpaperResource: fresh }, { wallpaperResources: { wallpaperResourcePath: 'tmp/new' } }],
  ['its figure', ItemType.Avatar, { avatarResource: fresh }, { avatarResources: { avatarResourcePath: 'tmp/new' } }],
  ['its front', ItemType.Image, { thumbnailResource: fresh }, { thumbnail: 'tmp/new', thumbnailBack: '' }],
  ['its back', ItemType.Image, { thumbnailBackResource: fresh }, { thumbnailBack: 'tmp/new' }],
  ['its back, taken away', ItemType.Image, { thumbnailBackResource: null }, { thumbnailBack: null }],
  ['its shape', ItemType.Image, { thumbnailType: ItemThumbnailType.Square }, { thumbnailType: 'square' }],
  ['whom it is for', ItemType.Image, { isPremium: true }, { isPremium: true }],
  ['its price, now not for sale', ItemType.Image, { hasPrice: false }, { price: 0 }],
  ['its supply, now without limit', ItemType.Image, { hasIssuedNumber: false }, { issuedNumber: null }],
  ['a note that was taken back', ItemType.Ticket, { metadata: { ticket: { ...noTicket, note: '' } } }, {}],
])('an item with a change of %s', (_, type, change, sent) => {
  // The switches are on and have numbers, so that switching one off shows: the price goes from 300
  // to 0, the issued number from 50 to null.
  const stored = { ...newItemForm(type), ...files, hasPrice: true, price: 300, hasIssuedNumber: true, issuedNumber: 50 };
  const unchanged = updateItemInput(stored, stored);
  // Object.keys also finds a key whose value is undefined, which toEqual would let pass.
  expect(Object.keys(unchanged).sort()).toEqual(keys.split(' ').sort());
  expect(updateItemInput({ ...stored, ...change }, stored)).toEqual({ ...unchanged, ...sent });
});

test('goods that are edited in Sydney keep their last day', () => {
  // Sydney is an hour ahead of Japan in May, so this deadline falls on 1 June there, at 00:59:59.
  // A day taken in local time would come out as 2024/06/01.
  vi.stubEnv('TZ', 'Australia/Sydney');
  const receptionPeriod = { endedAt: Date.parse('2024-05-31T23:59:59+09:00') };
  // The cast allows an item with just the two fields that matter here.
  const form = toItemForm({ type: ItemType.Merch, receptionPeriod } as ItemSelectBoxFragment);
  expect(updateItemInput(form, form).metadata).toEqual({ merch: { receptionPeriod: { endedAt: '2024/05/31' } } });
  vi.unstubAllEnvs();
});
