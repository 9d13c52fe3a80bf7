import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { i18n } from '~/locales/i18n';

/** Sent with every request; start-up puts the key here. */
const headers = new Headers();

/** Calls the card service directly, so that card data never passes through the back end. */
export const cardPaymentClient = {
  headers,
  post(path: string, form: Record<string, string>) {
    const { cardPaymentUrl } = EnvironmentConfig;
    // The path alone would lead to the page's own host, and take the card there.
    if (!cardPaymentUrl) throw new Error(i18n.t('error'));
    return fetch(cardPaymentUrl + path, { method: 'POST', headers, body: new URLSearchParams(form) });
  },
};
