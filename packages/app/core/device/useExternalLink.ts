import { getPlatform } from './platform';

const openable = ['http:', 'https:', 'mailto:', 'tel:'];

/** Opens an address beside the application: in a new tab, on phones in the in-app browser. */
export async function openExternalLink(url: string) {
  // Fans and artists write some of these addresses; one that is a script must not run here.
  if (!URL.canParse(url, window.location.href)) return;
  const { href, protocol } = new URL(url, window.location.href);
  if (!openable.includes(protocol)) return;
  if (getPlatform() === 'web' || !protocol.startsWith('http')) window.open(href, '_blank', 'noopener,noreferrer');
  else await (await import('@capacitor/browser')).Browser.open({ url: href });
}

export const useExternalLink = (url: string) => ({ onClick: () => openExternalLink(url) });
