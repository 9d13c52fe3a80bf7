import type { Eip1193Provider } from 'ethers';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { i18n } from '~/locales/i18n';

const { domain, metaMaskDownloadUrl, metaMaskDappLinkPrefix } = EnvironmentConfig;

type InjectedProvider = Eip1193Provider & { isMetaMask?: boolean };

/** What MetaMask's extension, or its own browser on a phone, puts into each page. */
const getInjectedProvider = () => (window as { ethereum?: InjectedProvider }).ethereum;

export const isMetaMaskInstalled = () => getInjectedProvider()?.isMetaMask === true;

/** Whether MetaMask can only be linked in its own application's browser, where users sign in by password alone. */
export const needsMetaMaskApp = () =>
  !isMetaMaskInstalled() && (getPlatform() !== 'web' || /iPhone|Android.*Mobile/.test(navigator.userAgent));

/** Opens the login page in the browser of MetaMask's application. The login leads back to this screen. */
export function openInMetaMask() {
  window.open(
    `${metaMaskDappLinkPrefix}${domain}/login?redirectUri=${window.location.pathname}`,
    '_blank',
    'noopener,noreferrer',
  );
}

/**
 * Where MetaMask is missing, opens its download page or its application, and throws an error that says what to do. Call it in the
 * click handler before any `await`: browsers block windows that are opened later.
 */
export function ensureMetaMask() {
  if (isMetaMaskInstalled()) return true;
  if (!needsMetaMaskApp()) {
    window.open(metaMaskDownloadUrl, '_blank', 'noopener,noreferrer');
    throw new Error(i18n.t('confirmMetamaskClient', { ns: 'wallet' }));
  }
  openInMetaMask();
  throw new Error(i18n.t('requestMetamaskMobile', { ns: 'wallet' }));
}

/** MetaMask's provider, as ethers takes it. Throws if there is none. */
export function getMetaMaskProvider() {
  const provider = getInjectedProvider();
  if (!provider) throw new Error(i18n.t('confirmMetamaskClient', { ns: 'wallet' }));
  return provider;
}

/** Asks MetaMask for an account; the user may take minutes to allow it. */
export async function requestWalletAccount(): Promise<string> {
  ensureMetaMask();
  const [account]: string[] = await getMetaMaskProvider().request({ method: 'eth_requestAccounts' });
  return account ?? '';
}
