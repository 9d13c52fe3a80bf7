import { TextLink } from 'morvel-ui';
import type { ReactNode } from 'react';
import { toOpenableUrl } from '~/core/links/useExternalLink';
import { toInternalPath } from '~/core/router/redirectTarget';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import { fillPathTemplate } from '~/core/widgets/fillPathTemplate';

interface BannerLinkProps {
  link: { innerPath?: string | null; externalUrl?: string | null } | null;
  /** Replaces "{uid}" in the address; empty for guests. */
  uid: string;
  /** What a screen reader says; needed where the picture has no alternative text. */
  name?: string;
  children: ReactNode;
}

/** Makes a banner's picture a link. Without an address, or with one that isn't safe to open, it stays a plain picture. */
export function BannerLink({ link, uid, name, children }: BannerLinkProps) {
  const fill = (template: string | null | undefined) => template && fillPathTemplate(template, { uid });
  const outside = toOpenableUrl(fill(link?.externalUrl));
  const href = outside ?? toInternalPath(fill(link?.innerPath));
  if (!href) return children;

  const Link = outside ? ExternalLink : TextLink;
  return (
    <Link href={href} aria-label={name} sx={{ display: 'block' }}>
      {children}
    </Link>
  );
}
