import { i18n } from '~/locales/i18n';
import ethers from '~/locales/ja/ethers.json';
import ethRpc from '~/locales/ja/ethRpc.json';
import firebase from '~/locales/ja/firebase.json';
import signInPlugin from '~/locales/ja/firebaseCapacitorAuth.json';
import { captureError } from '../reports/captureError';

interface Failure {
  message?: unknown;
  code?: unknown;
  graphQLErrors?: readonly { extensions?: { userMessage?: string } }[];
}

/** The text of an error in the user's language. The first rule that fits decides. */
export function errorText(error: unknown, values?: Record<string, unknown>): string {
  if (typeof error === 'string') return error;
  const { message, code, graphQLErrors } = (error ?? {}) as Failure;

  const userMessage = graphQLErrors?.[0]?.extensions?.userMessage;
  if (userMessage) return userMessage;

  const name = String(code ?? '');
  // In-app browsers open no second window, whatever is allowed.
  if (name === 'auth/popup-blocked' && !values?.browserName) return i18n.t('openInBrowser');
  if (Object.hasOwn(firebase.auth.errors, name)) return i18n.t(`auth.errors.${name}`, { ...values, ns: 'firebase' });
  if (Object.hasOwn(ethRpc.errors, name)) {
    captureError(error, 'useMessageEthRpc');
    return i18n.t(`errors.${name}`, { ...values, ns: 'ethRpc' });
  }

  if (name === 'storage/retry-limit-exceeded') return errorText({ code: 'auth/network-request-failed' });
  // Something was thrown that has no message, or only one for developers, as the storage's are.
  if (typeof message !== 'string' || message === '' || name.startsWith('storage/')) return i18n.t('error');

  const walletFailure = Object.keys(ethers.errors).find((key) => message.includes(key));
  if (walletFailure) {
    captureError(error, 'useMessageEthers');
    return i18n.t(`errors.${walletFailure}`, { ...values, ns: 'ethers' });
  }
  if (Object.hasOwn(signInPlugin.errors, message)) return i18n.t(`errors.${message}`, { ...values, ns: 'firebaseCapacitorAuth' });
  return message;
}
