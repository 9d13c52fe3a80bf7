import type { MouseEvent } from 'react';
import { getPlatform } from '../device/platform';
import { parseUrl } from './parseUrl';

export const openableSchemes = ['http', 'https', 'mailto', 'tel'];

/** The full URL if it may be opened, else null. Users write some of them, and a "javascript:" URL must not run here. */
export function toOpenableUrl(url: string | null | undefined): string | null {
  const address = url ? parseUrl(url, window.location.href) : null;
  return address && openableSchemes.includes(address.protocol.slice(0, -1)) ? address.href : null;
}

/** Opens a URL outside the application: in a new tab, on phones in the in-app browser. */
export async function openExternalLink(url: string) {
  const href = toOpenableUrl(url);
  if (!href) return;
  if (getPlatform() === 'web' || !href.startsWith('http')) window.open(href, '_blank', 'noopener,noreferrer');
  else await (await import('@capacitor/browser')).Browser.open({ url: href });
}

/** Props of a link that opens in a new tab or the in-app browser, while the application stays open. */
export const toExternalLink = (href: string) => ({
  component: 'a' as const,
  href,
  target: '_blank',
  rel: 'noopener noreferrer',
  onClick(event: MouseEvent) {
    // `window.open` would leave an empty tab behind when another application opens the address.
    if (getPlatform() === 'web' && toOpenableUrl(href)) return;
    event.preventDefault();
    openExternalLink(href);
  },
});

export const useExternalLink = (url: string) => ({ onClick: () => openExternalLink(url) });
