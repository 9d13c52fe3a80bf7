import { TextLink, type TextLinkProps } from 'morvel-ui';
import { toExternalLink } from '../links/useExternalLink';

/** A text link that opens its address beside the application. */
export const ExternalLink = ({ href = '', ...rest }: TextLinkProps & { href?: string }) => (
  <TextLink {...rest} {...toExternalLink(href)} />
);
