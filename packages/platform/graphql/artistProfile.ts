/*
 * Lets artists change their introduction, their links to other services and their own list of text
 * links. Each mutation checks the input and then replaces the whole field, so the client has to
 * send everything that should remain. Links are compared with the saved ones first, and the rules
 * apply to what is new or changed.
 */
import { type Artist, artists } from '../world/people.ts';
import { type Resolvers, viewerArtist } from './context.ts';
import { assertValid, hasLength, localized } from './formRules.ts';

type Links = NonNullable<Artist['sns']>;
type TextLink = NonNullable<Artist['textLink']>[number];

/** Whether a URL has one of these schemes: others, like "javascript:", would run code in the browser. */
const hasScheme = (uri: string | null | undefined, schemes: RegExp) => URL.canParse(uri ?? '') && schemes.test(uri ?? '');

const invalidUrl = localized('このURLは登録できません。', 'This address cannot be used.');

const maxIntroductionLength = 150;

/**
 * A missing text has length 0 and passes. The length counts UTF-16 units, so many emoji take two
 * or more of the 150.
 */
export function checkIntroduction(text: string | null | undefined) {
  const tooLong = localized('プロフィールは150文字以内で入力してください。', 'The profile must have at most 150 characters.');
  assertValid([[(text?.length ?? 0) > maxIntroductionLength, 'introduction', tooLong]]);
}

/** An artist's introduction and links. Links saved before these rules may stay. */
export const artistProfileResolvers: Resolvers = {
  Artist: { profileText: ({ introduction }: Artist) => introduction },

  Mutation: {
    updateArtistProfileText(_: unknown, { profileText }: { profileText?: string | null }, context) {
      const { id } = viewerArtist(context);
      checkIntroduction(profileText);
      // Sending null, or nothing, empties the introduction.
      return artists.patch(id, { introduction: profileText ?? '' });
    },

    updateArtistSns(_: unknown, { inputs }: { inputs: Links }, context) {
      const { id, sns = {} } = viewerArtist(context);
      const links = Object.entries(inputs) as [keyof Links, string][];
      // A refusal names the service as its field, so the form can mark the right input. Web
      // addresses alone are accepted here, unlike in the text links.
      assertValid(links.map(([service, url]) => [url !== sns[service] && !hasScheme(url, /^https?:/i), service, invalidUrl]));
      // A service missing from `inputs` loses its link.
      return artists.patch(id, { sns: { ...inputs } });
    },

    updateArtistTextLink(_: unknown, { inputs }: { inputs: TextLink[] }, context) {
      const { id, textLink = [] } = viewerArtist(context);
      // Both parts must match a saved link. Correcting just the label of an old link makes it new,
      // and its address is then checked as well.
      const isNew = (link: TextLink) => !textLink.some(({ content, uri }) => content === link.content && uri === link.uri);
      // The index tells the form which row is wrong: a bad address in the second link is reported
      // at `textLink.1.uri`.
      assertValid(
        inputs.flatMap((link, index) => [
          [isNew(link) && !hasScheme(link.uri, /^(https?|mailto|tel):/i), `textLink.${index}.uri`, invalidUrl],
          [
            isNew(link) && !hasLength(link.content, 20),
            `textLink.${index}.content`,
            localized('1〜20文字で入力してください。', 'Please enter 1 to 20 characters.'),
          ],
        ]),
      );
      // The order is kept as sent, and an empty list removes all text links.
      return artists.patch(id, { textLink: inputs.map(({ content, uri }) => ({ content, uri })) });
    },
  },
};
