import { i18n } from '~/locales/i18n';
import { cardPaymentClient } from '../shared/cardPaymentClient';
import type { CardTokenInput } from './cardForm';

/** Exchanges a card for a token that the back end may know. The service's own reason for a refusal isn't meant for fans. */
export async function createCardToken({ number, name, cvc, expMonth, expYear }: CardTokenInput): Promise<string> {
  try {
    const response = await cardPaymentClient.post('/tokens', {
      'card[number]': number,
      'card[name]': name,
      'card[cvc]': cvc,
      'card[exp_month]': expMonth,
      'card[exp_year]': expYear,
    });
    const { id } = await response.json();
    if (response.ok && typeof id === 'string') return id;
  } catch {
    // Said below, with the refusals.
  }
  throw new Error(i18n.t('refused', { ns: 'paymentCreate' }));
}
