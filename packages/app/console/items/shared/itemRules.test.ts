/*
 * Checks the rules for new and stored items against small changes to an otherwise valid form. Each
 * case names the type, the changed fields and the fields expected to be wrong. Values are merged
 * in order: the defaults of the type, the shared filled-in fields, then the change, so the last
 * one wins.
 */
import { get } from 'react-hook-form';
import { beforeEach, expect, test } from 'vitest';
import { validate } from '~/core/forms/validate';
import { ItemType } from '~/data/types/schema.generated';
import { initI18n } from '~/locales/i18n';
import { type ConsoleItemForm, newItemForm } from './itemForm';
import { itemCreateRules, itemEditRules } from './itemRules';

// The rules call translateLabel while they are being built, so the translations have to be ready
// before each case.
beforeEach(() => initI18n());

/**
 * Also puts a description on tickets, whose own default is null; the ticket cases set it back to
 * null.
 */
const filled = { title: '星', description: '光る', thumbnail: 'tmp/1.png', resourceId: 'r-1' };
const ticket = { description: '入場券', note: '', expirationTerm: null };

/**
 * The loose record lets a case hold what an input field delivers, such as the price '100' as text,
 * which the form's type forbids.
 */
type Case = [what: string, type: ItemType, change: Partial<ConsoleItemForm> | Record<string, unknown>, wrong: string[]];

test.each<Case>([
  ['a sound with everything', ItemType.Audio, {}, []],
  ['a sound without its file', ItemType.Audio, { resourceId: '' }, ['resourceId']],
  ['a picture without a file', ItemType.Image, { resourceId: '' }, []],
  ['no picture for the card', ItemType.Image, { thumbnail: '' }, ['thumbnail']],
  ['a title of 51 letters', ItemType.Image, { title: 'x'.repeat(51) }, ['title']],
  ['a title of blanks', ItemType.Image, { title: '  ' }, ['title']],
  ['a description of 501 letters', ItemType.Image, { description: 'x'.repeat(501) }, ['description']],
  ['for sale for 99', ItemType.Image, { hasPrice: true, price: 99 }, ['price']],
  ['for sale for 100, as typed', ItemType.Image, { hasPrice: true, price: '100' }, []],
  ['for sale for half a point more', ItemType.Image, { hasPrice: true, price: '100.5' }, ['price']],
  ['for sale for 100001', ItemType.Image, { hasPrice: true, price: 100_001 }, ['price']],
  ['not for sale', ItemType.Image, { hasPrice: false, price: 0 }, []],
  ['a supply of 0', ItemType.Image, { hasIssuedNumber: true, issuedNumber: 0 }, ['issuedNumber']],
  ['no limits', ItemType.Image, { issuedNumber: null, purchaseLimitByUser: null }, []],
  ['an empty limit', ItemType.Image, { hasPurchaseLimitByUser: true, purchaseLimitByUser: '' }, ['purchaseLimitByUser']],
  ['a wallpaper without its picture', ItemType.Wallpaper, {}, ['wallpaperResources.wallpaperResourceId']],
  ['a wallpaper without music', ItemType.Wallpaper, { wallpaperResources: { wallpaperResourceId: 'r-2' } }, []],
  ['an avatar without its picture', ItemType.Avatar, {}, ['avatarResources.avatarResourceId']],
  ['goods without a deadline', ItemType.Merch, {}, ['metadata.merch.receptionPeriod.endedAt']],
  ['a ticket without its text', ItemType.Ticket, { description: null }, ['metadata.ticket.description']],
  ['a ticket without a note', ItemType.Ticket, { description: null, metadata: { ticket } }, []],
])('a new item, %s', (_, type, change, wrong) => {
  // The merge is shallow: a case that gives `metadata` or `wallpaperResources` replaces the whole
  // default object, not single fields in it.
  const { errors } = validate(itemCreateRules(type), { ...newItemForm(type), ...filled, ...change }, 'ja');
  // The count catches errors nobody expected. It covers top-level keys, so a nested error such as
  // 'metadata.ticket.description' counts once, under `metadata`, and `get` then looks for it by
  // its full path.
  expect(Object.keys(errors)).toHaveLength(wrong.length);
  for (const field of wrong) expect(get(errors, field)).toHaveProperty('message');
});

test.each<Case>([
  ['with its files as they are', ItemType.Audio, {}, []],
  ['with its file taken away', ItemType.Audio, { editResource: true }, ['resourceId']],
  ['with its card taken away', ItemType.Audio, { editThumbnail: true }, ['thumbnail']],
  ['with a new file', ItemType.Audio, { editResource: true, resourceId: 'r-1' }, []],
])('an item that exists, %s', (_, type, change, wrong) => {
  // A stored item starts with an empty id and path, since these fields only carry new files. Both
  // pass until the matching edit flag is true.
  const values = { ...newItemForm(type), ...filled, resourceId: '', thumbnail: '', ...change };
  // Compares top-level keys directly, so this table can only name fields that aren't nested.
  expect(Object.keys(validate(itemEditRules(type), values, 'ja').errors)).toEqual(wrong);
});
