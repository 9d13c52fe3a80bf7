import LinkifyText from 'linkify-react';
import type { ReactNode } from 'react';
import { ExternalLink } from './ExternalLink';

interface Address {
  attributes: { href?: string };
  content: string;
}

/** Kana, kanji, full-width signs and emoji. */
const foreign = /[\u3000-\u30ff\uff00-\uffef\p{Script=Han}\p{Extended_Pictographic}\p{Regional_Indicator}]/u;
const beforeHost = /^(?:\w+:\/\/)?(?:www\.)?/i;
const textBeforeHost = /^[^./:]*[^!-~](?=www\.)/i;

/**
 * Japanese has no blanks around an address. Only one whose host begins with such letters may have them further on, too.
 * Gives where the address ends, or the text before it.
 */
function findEnd(address: string) {
  const [text] = textBeforeHost.exec(address) ?? [];
  if (text) return text.length;
  const [{ length: host }] = beforeHost.exec(address) ?? [''];
  const end = address.slice(host).search(foreign);
  return end > 0 ? host + end : address.length;
}

/** Each address that ends before a Japanese letter lies within the one before; thousands would overflow the stack. */
const deepest = 100;

const optionsAt = (depth: number) => ({
  defaultProtocol: 'https',
  // "info@example.com" is no web address.
  validate: { url: true, email: false },
  render({ attributes, content }: Address) {
    const end = findEnd(content);
    if (end < content.length)
      return (
        <>
          <Linkify depth={depth}>{content.slice(0, end)}</Linkify>
          {depth < deepest ? <Linkify depth={depth + 1}>{content.slice(end)}</Linkify> : content.slice(end)}
        </>
      );
    return (
      <ExternalLink href={attributes.href} underline="none">
        {content}
      </ExternalLink>
    );
  },
});

/** Turns each web address in its text into a link. */
export const Linkify = ({ children, depth = 0 }: { children?: ReactNode; depth?: number }) => (
  // Anew for another text: in the old one's place may stand the browser's translation.
  <LinkifyText key={String(children)} as="span" options={optionsAt(depth)}>
    {children}
  </LinkifyText>
);
