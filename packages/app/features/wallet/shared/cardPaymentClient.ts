import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

/** Sent with every request; start-up puts the key here. */
const headers = new Headers();

/** Speaks to the card service itself, so that card data never passes through the back end. */
export const cardPaymentClient = {
  headers,
  post: (path: string, form: Record<string, string>) =>
    fetch(EnvironmentConfig.cardPaymentUrl + path, { method: 'POST', headers, body: new URLSearchParams(form) }),
};
