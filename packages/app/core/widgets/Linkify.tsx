import LinkifyText from 'linkify-react';
import { TextLink } from 'morvel-ui';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getPlatform } from '../device/platform';
import { toInternalPath } from '../router/redirectTarget';
import { getFanRoutes, matchRoute } from '../router/routeSet';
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
  render: ({ attributes: { href }, content }: { attributes: { href?: string }; content: string }) => {
    const path = toScreenPath(href);
    const Link = path ? TextLink : ExternalLink;
    return (
      <Link href={path ?? href} underline="none">
        {content}
      </Link>
    );
  },
};

/** On phones, the path of a URL that is one of our screens. On the website the user would be a guest. */
function toScreenPath(url: string | undefined) {
  const path = getPlatform() === 'web' ? null : toInternalPath(url);
  if (!path) return null;
  const pathname = path.replace(/\?.*/, '');
  const isScreen = pathname === '/' || matchRoute(getFanRoutes(EnvironmentConfig.applicationType, true), pathname);
  return isScreen ? path : null;
}

/** Turns each web address in its text into a link. */
export const Linkify = ({ children }: { children?: string | null }) => (
  // Remounted for another text: the browser's translation may have replaced the old one.
  <LinkifyText key={children} as="span" options={options}>
    {children?.split(addresses)}
  </LinkifyText>
);
