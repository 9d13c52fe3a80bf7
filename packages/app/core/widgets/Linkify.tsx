import LinkifyText from 'linkify-react';
import type { ReactNode } from 'react';
import { ExternalLink } from './ExternalLink';

interface Address {
  attributes: { href?: string };
  content: string;
}

const options = {
  defaultProtocol: 'https',
  // "info@example.com" is no web address.
  validate: { url: true, email: false },
  render: ({ attributes, content }: Address) => (
    <ExternalLink href={attributes.href} underline="none">
      {content}
    </ExternalLink>
  ),
};

/** Turns each web address in its text into a link. */
export const Linkify = ({ children }: { children?: ReactNode }) => (
  <LinkifyText as="span" options={options}>
    {children}
  </LinkifyText>
);
