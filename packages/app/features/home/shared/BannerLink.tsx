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
  /** What a screen reader says; needed where the image has no alternative text. */
  name?: string;
  children: ReactNode;
}

/** Makes a banner's image a link. Without a URL, or with one that isn't safe to open, it stays a plain image. */
export function BannerLink({ link, uid, name, children }: BannerLinkProps) {
  const fill = (template: string | null | undefined) => template && fillPathTemplate(template, { uid });
  const externalHref = toOpenableUrl(fill(link?.externalUrl));
  const href = externalHref ?? toInternalPath(fill(link?.innerPath));
  if (!href) return children;

  const Link = externalHref ? ExternalLink : TextLink;
  return (
    <Link href={href} aria-label={name} sx={{ display: 'block' }}>
      {children}
    </Link>
  );
}
