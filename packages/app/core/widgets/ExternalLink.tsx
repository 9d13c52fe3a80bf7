import type { MouseEvent } from 'react';
import { TextLink, type TextLinkProps } from 'morvel-ui';
import { openExternalLink } from '../device/useExternalLink';

/** A text link that opens its address beside the application, which stays as it is. */
export function ExternalLink({ href = '', ...rest }: TextLinkProps & { href?: string }) {
  function open(event: MouseEvent) {
    event.preventDefault();
    openExternalLink(href);
  }
  return <TextLink {...rest} component="a" href={href} target="_blank" rel="noopener noreferrer" onClick={open} />;
}
