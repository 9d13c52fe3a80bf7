import type { ReactNode } from 'react';
import { TextLink } from 'morvel-ui';
import { toOpenableAddress } from '~/core/device/useExternalLink';
import { toOwnPath } from '~/core/router/redirectTarget';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import { fillPathTemplate } from '~/core/widgets/fillPathTemplate';

interface BannerLinkProps {
  link: { innerPath?: string | null; externalUrl?: string | null } | null;
  /** Goes where the address keeps a place for it; empty for guests. */
  uid: string;
  /** What a screen reader says, where the picture has no words for it. */
  name?: string;
  children: ReactNode;
}

/** Leads where a banner's picture promises. What nobody should open, and a banner without a target, is only a picture. */
export function BannerLink({ link, uid, name, children }: BannerLinkProps) {
  const fill = (template: string | null | undefined) => template && fillPathTemplate(template, { uid });
  const outside = toOpenableAddress(fill(link?.externalUrl));
  const href = outside ?? toOwnPath(fill(link?.innerPath));
  if (!href) return children;

  const Link = outside ? ExternalLink : TextLink;
  return (
    <Link href={href} aria-label={name} sx={{ display: 'block' }}>
      {children}
    </Link>
  );
}
