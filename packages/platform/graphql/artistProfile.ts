import { type Artist, artists } from '../world/people.ts';
import { type Resolvers, viewerArtist } from './context.ts';
import { assertValid, hasLength, localized } from './formRules.ts';

type Links = NonNullable<Artist['sns']>;
type TextLink = NonNullable<Artist['textLink']>[number];

/** Whether an address has one of these schemes: others, like "javascript:", would run code in the browser. */
const beginsWith = (uri: string | null | undefined, schemes: RegExp) => URL.canParse(uri ?? '') && schemes.test(uri ?? '');

const wrongAddress = localized('このURLは登録できません。', 'This address cannot be used.');

const longestIntroduction = 150;

export function checkIntroduction(text: string | null | undefined) {
  const tooLong = localized('プロフィールは150文字以内で入力してください。', 'The profile must have at most 150 characters.');
  assertValid([[(text?.length ?? 0) > longestIntroduction, 'introduction', tooLong]]);
}

/** What artists say about themselves, besides their names. Links from before these rules may stay. */
export const artistProfileResolvers: Resolvers = {
  Artist: { profileText: ({ introduction }: Artist) => introduction },

  Mutation: {
    updateArtistProfileText(_: unknown, { profileText }: { profileText?: string | null }, context) {
      const { id } = viewerArtist(context);
      checkIntroduction(profileText);
      return artists.patch(id, { introduction: profileText ?? '' });
    },

    updateArtistSns(_: unknown, { inputs }: { inputs: Links }, context) {
      const { id, sns = {} } = viewerArtist(context);
      const links = Object.entries(inputs) as [keyof Links, string][];
      assertValid(links.map(([service, url]) => [url !== sns[service] && !beginsWith(url, /^https?:/i), service, wrongAddress]));
      return artists.patch(id, { sns: { ...inputs } });
    },

    updateArtistTextLink(_: unknown, { inputs }: { inputs: TextLink[] }, context) {
      const { id, textLink = [] } = viewerArtist(context);
      const isNew = (link: TextLink) => !textLink.some(({ content, uri }) => content === link.content && uri === link.uri);
      assertValid(
        inputs.flatMap((link, place) => [
          [isNew(link) && !beginsWith(link.uri, /^(https?|mailto|tel):/i), `textLink.${place}.uri`, wrongAddress],
          [
            isNew(link) && !hasLength(link.content, 20),
            `textLink.${place}.content`,
            localized('1〜20文字で入力してください。', 'Please enter 1 to 20 characters.'),
          ],
        ]),
      );
      return artists.patch(id, { textLink: inputs.map(({ content, uri }) => ({ content, uri })) });
    },
  },
};
