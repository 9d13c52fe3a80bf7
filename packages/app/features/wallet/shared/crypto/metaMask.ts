import type { Eip1193Provider } from 'ethers';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { i18n } from '~/locales/i18n';

const { domain, metaMaskDownloadUrl, metaMaskDappLinkPrefix } = EnvironmentConfig;

type InjectedProvider = Eip1193Provider & { isMetaMask?: boolean };

/** What MetaMask's extension, or its own browser on a phone, puts into each page. */
const getInjectedProvider = () => (window as { ethereum?: InjectedProvider }).ethereum;

export const isMetaMaskInstalled = () => getInjectedProvider()?.isMetaMask === true;

/** Opens this application's login in the browser of MetaMask's own application, with the way back to this screen. */
export function openInMetaMask() {
  window.open(
    `${metaMaskDappLinkPrefix}${domain}/login?redirectUri=${window.location.pathname}`,
    '_blank',
    'noopener,noreferrer',
  );
}

/**
 * Leads to MetaMask where it is missing, and throws what the user has to know then. Call it in the tap itself, before
 * anything is awaited: browsers open no window later.
 */
export function ensureMetaMask() {
  if (isMetaMaskInstalled()) return true;
  const isPhone = /iPhone|Android.*Mobile/.test(navigator.userAgent);
  if (getPlatform() === 'web' && !isPhone) {
    window.open(metaMaskDownloadUrl, '_blank', 'noopener,noreferrer');
    throw new Error(i18n.t('confirmMetamaskClient', { ns: 'wallet' }));
  }
  openInMetaMask();
  throw new Error(i18n.t('requestMetamaskMobile', { ns: 'wallet' }));
}

/** The provider, for the library's own wrapper. */
export function requireMetaMask() {
  const provider = getInjectedProvider();
  if (!provider) throw new Error(i18n.t('confirmMetamaskClient', { ns: 'wallet' }));
  return provider;
}

/** Asks MetaMask for an account; the user may take minutes to allow it. */
export async function requestWalletAccount(): Promise<string> {
  ensureMetaMask();
  const [account]: string[] = await requireMetaMask().request({ method: 'eth_requestAccounts' });
  return account ?? '';
}
