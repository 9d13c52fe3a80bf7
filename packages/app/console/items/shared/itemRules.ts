/*
 * Builds the Joi rules for the item form, one set for new items and one for stored ones. Both
 * exports go through itemRules and differ in the translation keys for labels and in
 * `unlessStored`, which decides when a file is required. The item type decides which file fields
 * and which metadata are checked. Numbers are checked only while their switch is on.
 */
import type { Root, Schema } from 'joi';
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import { ItemType } from '~/data/types/schema.generated';
import type { ConsoleItemForm } from './itemForm';

/**
 * `editThumbnailBack` is left out because the back image is never required.
 */
type EditFlag = 'editResource' | 'editAvatarResource' | 'editWallpaperResources' | 'editThumbnail';

/**
 * The upper bound for the price, the supply and the limit per user alike: 100000 passes and 100001
 * fails.
 */
const highest = 100_000;

/** A rule that only holds while a switch of the form is on. While it is off, any value passes. */
const onlyIf = (joi: Root, name: string, rule: Schema) =>
  joi.any().optional().when(name, { not: true, otherwise: rule.required() });

/** `unlessStored` makes a file required: always for a new item, for a stored one only after its file was removed. */
function itemRules(
  joi: Root,
  type: ItemType,
  screen: 'consoleItemCreate' | 'consoleItemEdit',
  unlessStored: (flag: EditFlag, rule: Schema) => Schema,
) {
  // Joi by default reports keys that a schema doesn't name, so fields without a check of their own
  // are listed with this.
  const anything = joi.any().optional();
  // Joi refuses an empty string unless it is allowed explicitly, and null is no string at all.
  const optionalText = joi.string().optional().allow('', null);
  // With `most` at 50, a title of 50 letters passes and one of 51 fails. Blanks alone have a
  // length, so they need the extra check.
  const text = (most: number) => joi.string().max(most).custom(notBlank);
  const flag = joi.boolean().optional();
  /** A number that counts only while its switch is on. */
  const number = (name: string, least: number, key: Parameters<typeof translateLabel>[0]) =>
    onlyIf(joi, name, joi.number().integer().min(least).max(highest).label(translateLabel(key)));

  const isTicket = type === ItemType.Ticket;
  // Serves as the last part of the label's key and as the sign that `resourceId` is required.
  // Images are left out, so an image item passes without a file.
  const fileLabel = type === ItemType.Audio || type === ItemType.Video || type === ItemType.Magazine ? type : undefined;

  // Functions, so that only the labels and rules of the item's own type are built.
  const metadata = {
    // The default deadline is null. `empty(null)` turns it into undefined, which is then reported
    // as missing, although there is no `required()`: a field here may be absent only if its rule
    // says `optional()`.
    [ItemType.Merch]: () =>
      joi.object({
        merch: joi.object({
          receptionPeriod: joi.object({
            endedAt: joi
              .string()
              .empty(null)
              .label(translateLabel(`${screen}.metadata.merch.receptionPeriod.endedAt`)),
          }),
        }),
        ticket: anything,
      }),
    // A ticket's text is checked here in place of the top-level `description`, which accepts
    // anything for tickets. The term may be null, which stands for no limit.
    [ItemType.Ticket]: () =>
      joi.object({
        ticket: joi.object({
          description: text(500).label(translateLabel(`${screen}.metadata.ticket.description`)),
          expirationTerm: optionalText.label(translateLabel(`${screen}.metadata.ticket.expirationTerm`)),
          note: optionalText.label(translateLabel(`${screen}.metadata.ticket.note`)),
        }),
        merch: anything,
      }),
  };

  return {
    type: joi.string(),
    title: text(50).label(translateLabel(`${screen}.title`)),
    description: isTicket ? anything : text(500).label(translateLabel(`${screen}.description`)),
    isPremium: flag.label(translateLabel(`${screen}.isPremium`)),
    hasPrice: flag,
    price: number('hasPrice', 100, `${screen}.price`),
    hasIssuedNumber: flag,
    issuedNumber: number('hasIssuedNumber', 1, `${screen}.issuedNumber`),
    hasPurchaseLimitByUser: flag,
    purchaseLimitByUser: number('hasPurchaseLimitByUser', 1, `${screen}.purchaseLimitByUser`),
    thumbnailType: optionalText,
    thumbnail: unlessStored('editThumbnail', joi.string().label(translateLabel(`${screen}.thumbnail`))),
    thumbnailBack: optionalText.label(translateLabel(`${screen}.thumbnailBack`)),
    copyrights: anything,
    resourceId: fileLabel
      ? unlessStored('editResource', joi.string().label(translateLabel(`${screen}.resourceId.${fileLabel}`)))
      : optionalText,
    avatarResources:
      type === ItemType.Avatar
        ? unlessStored(
            'editAvatarResource',
            joi.object({
              avatarResourceId: joi.string().label(translateLabel(`${screen}.avatarResources.avatarResourceId`)),
              voiceResourceId: optionalText,
            }),
          )
        : anything,
    wallpaperResources:
      type === ItemType.Wallpaper
        ? unlessStored(
            'editWallpaperResources',
            joi.object({
              wallpaperResourceId: joi.string().label(translateLabel(`${screen}.wallpaperResources.wallpaperResourceId`)),
              audioResourceId: optionalText,
            }),
          )
        : anything,
    metadata: type === ItemType.Merch || type === ItemType.Ticket ? metadata[type]() : anything,
    resource: anything,
    avatarResource: anything,
    wallpaperResource: anything,
    thumbnailResource: anything,
    thumbnailBackResource: anything,
    editResource: flag,
    editAvatarResource: flag,
    editWallpaperResources: flag,
    editThumbnail: flag,
    editThumbnailBack: flag,
  };
}

/**
 * Leaves the file rules as they are, so an empty id or path is an error at once.
 */
export const itemCreateRules =
  (type: ItemType): FormSchema<ConsoleItemForm> =>
  (joi) =>
    itemRules(joi, type, 'consoleItemCreate', (_flag, rule) => rule);

/**
 * Ties each file rule to its edit flag. With `editResource` unset, an empty `resourceId` passes
 * and the stored file stays; with it true, the empty id fails and 'r-1' passes.
 */
export const itemEditRules =
  (type: ItemType): FormSchema<ConsoleItemForm> =>
  (joi) =>
    itemRules(joi, type, 'consoleItemEdit', (name, rule) => onlyIf(joi, name, rule));
