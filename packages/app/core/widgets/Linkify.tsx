import LinkifyText from 'linkify-react';
import { ExternalLink } from './ExternalLink';

/** Kana, kanji, full-width signs and emoji. */
const foreign = String.raw`\u3000-\u30ff\uff00-\uffef\p{Script=Han}\p{Extended_Pictographic}\p{Regional_Indicator}`;

/**
 * Japanese has no blanks around an address, so the text is cut there first. Only an address whose host begins with such letters
 * may have them further on, too. (Without the 99, a long row of letters would take long to search.)
 */
const addresses = new RegExp(`((?:https?://|www\\.)+[${foreign}]\\S*|[^\\s${foreign}]{1,99}\\.[^\\s${foreign}]+)`, 'iu');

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
  // Anew for another text: in the old one's place may stand the browser's translation.
  <LinkifyText key={children} as="span" options={options}>
    {children?.split(addresses)}
  </LinkifyText>
);
