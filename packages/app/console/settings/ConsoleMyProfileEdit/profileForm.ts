/*
 * Defines the data of the profile form: its value types, limits, validation rules and the
 * conversion from the stored artist. The stored artist becomes form values through toProfile, and
 * profileRules check the form as a whole, while a single link is checked by its own rules before
 * it joins a list. The table of services supplies the type names, labels, icons and order for the
 * social links.
 */
import type { CustomValidator } from 'joi';
import { SnsIcons } from 'morvel-ui';
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import { parseUrl } from '~/core/links/parseUrl';
import { openableSchemes } from '~/core/links/useExternalLink';
import type { ConsoleMyProfileConnectionFragment } from '~/data/documents/fragments/ConsoleMyProfileConnection.generated';

/** The services that an artist can link to, each once, in this order. */
export const snsServices = [
  { type: 'instagram', label: 'Instagram', Icon: SnsIcons.Instagram },
  { type: 'twitter', label: 'Twitter', Icon: SnsIcons.Twitter },
  { type: 'tiktok', label: 'Tiktok', Icon: SnsIcons.Tiktok },
  { type: 'facebook', label: 'Facebook', Icon: SnsIcons.Facebook },
  { type: 'youtube', label: 'Youtube', Icon: SnsIcons.Youtube },
] as const;

/**
 * Derived from the table, so a new entry there widens the union. Without "as const" above, this
 * would be plain string.
 */
export type SnsType = (typeof snsServices)[number]['type'];

export interface SnsLink {
  type: SnsType;
  url: string;
}

export interface TextLink {
  content: string;
  uri: string;
}

export interface ConsoleProfile {
  /** Path of a newly chosen image; null while the stored one stays. */
  avatarPath: string | null;
  displayName: string;
  /**
   * Empty if the artist has none, since toProfile replaces null.
   */
  accountId: string;
  introduction: string;
  sns: SnsLink[];
  textLink: TextLink[];
}

/**
 * Counts for each list on its own: five social links and five text links can stand together.
 * LinkSection keeps the limit by leaving out its add button from the fifth link on.
 */
export const maxLinks = 5;
export const maxLengths = { displayName: 15, accountId: 20, introduction: 150 };

export const profileRules: FormSchema<ConsoleProfile> = (joi) => ({
  avatarPath: joi.string().allow('', null).optional().label(translateLabel('consoleMyProfileEdit.avatarPath')),
  displayName: joi
    .string()
    .max(maxLengths.displayName)
    .custom(notBlank)
    .label(translateLabel('consoleMyProfileEdit.displayName')),
  accountId: joi
    .string()
    .pattern(/^[a-zA-Z0-9_]*$/)
    .max(maxLengths.accountId)
    .label(translateLabel('consoleMyProfileEdit.accountId')),
  introduction: joi
    .string()
    .max(maxLengths.introduction)
    .custom(notBlank)
    .label(translateLabel('consoleMyProfileEdit.introduction')),
  // Each link was checked in its dialog.
  sns: joi.any(),
  textLink: joi.any(),
});

/** Allows only URLs with these schemes: fans open the links, and "javascript:" would run code. */
const urlWithScheme =
  (schemes: readonly string[]): CustomValidator<string> =>
  (value, helpers) => {
    // The protocol ends with a colon, so "https:" is cut to "https" before the comparison. Text
    // that yields no URL leaves the scheme undefined and fails like a scheme that isn't listed.
    const scheme = parseUrl(value)?.protocol.slice(0, -1);
    // The returned string becomes the validated value: spaces around the address are dropped, and
    // the rest stays as typed.
    return scheme && schemes.includes(scheme) ? value.trim() : helpers.error('string.uri');
  };

export const snsLinkRules: FormSchema<{ url: string }> = (joi) => ({
  url: joi
    .string()
    .custom(urlWithScheme(['http', 'https']))
    .label(translateLabel('consoleMyProfileEdit.link')),
});

export const textLinkRules: FormSchema<TextLink> = (joi) => ({
  content: joi.string().max(20).custom(notBlank).label(translateLabel('consoleMyProfileEdit.content')),
  uri: joi.string().custom(urlWithScheme(openableSchemes)).label(translateLabel('consoleMyProfileEdit.uri')),
});

/** The stored profile as the form's values. */
export const toProfile = (artist: ConsoleMyProfileConnectionFragment): ConsoleProfile => ({
  avatarPath: null,
  displayName: artist.displayName,
  accountId: artist.accountId ?? '',
  introduction: artist.introduction ?? '',
  sns: snsServices.flatMap(({ type }) => {
    // Going through the table rather than the stored data fixes the order. A service whose URL is
    // null or empty gets no entry.
    const url = artist.sns?.[type];
    return url ? [{ type, url }] : [];
  }),
  textLink: (artist.textLink ?? []).map(({ content, uri }) => ({ content: content ?? '', uri: uri ?? '' })),
});
