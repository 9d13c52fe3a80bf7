import LinkifyText from 'linkify-react';
import { ExternalLink } from './ExternalLink';

/** Kana, kanji, full-width signs and emoji. */
const nonLatin = String.raw`\u3000-\u30ff\uff00-\uffef\p{Script=Han}\p{Extended_Pictographic}\p{Regional_Indicator}`;

/**
 * Splits a text at its web addresses, since Japanese has no spaces around them. Only an address whose host begins with such
 * letters may have them further on, too. (The 99 keeps the search fast in a long run of letters.)
 */
const addresses = new RegExp(`((?:https?://|www\\.)+[${nonLatin}]\\S*|[^\\s${nonLatin}]{1,99}\\.[^\\s${nonLatin}]+)`, 'iu');

const options = {
  defaultProtocol: 'https',
  // "info@example.com" is no web address.
  validate: { url: true, email: false },
  render: ({ attributes, content }: { attributes: { href?: string }; content: string }) => (
    <ExternalLink href={attributes.href} underline="none">
      {content}
    </ExternalLink>
  ),
};

/** Turns each web address in its text into a link. */
export const Linkify = ({ children }: { children?: string | null }) => (
  // Remounted for another text: the browser's translation may have replaced the old one.
  <LinkifyText key={children} as="span" options={options}>
    {children?.split(addresses)}
  </LinkifyText>
);
