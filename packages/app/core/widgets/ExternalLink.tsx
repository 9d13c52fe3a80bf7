import { TextLink, type TextLinkProps } from 'morvel-ui';
import { toExternalLink } from '../links/useExternalLink';

/** A text link that opens in a new tab, or on phones in the in-app browser. */
export const ExternalLink = ({ href = '', ...rest }: TextLinkProps & { href?: string }) => (
  <TextLink {...rest} {...toExternalLink(href)} />
);
