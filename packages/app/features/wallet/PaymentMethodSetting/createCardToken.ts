import { captureError } from '~/core/reports/captureError';
import { transportError } from '~/data/client/OperationError';
import { i18n } from '~/locales/i18n';
import { cardPaymentClient } from '../shared/cardPaymentClient';
import type { CardTokenInput } from './cardForm';

/** Exchanges a card for a token that the back end may know. The service's own reason for a refusal isn't meant for fans. */
export async function createCardToken({ number, name, cvc, expMonth, expYear }: CardTokenInput): Promise<string> {
  const response = await cardPaymentClient
    .post('/tokens', {
      'card[number]': number,
      'card[name]': name,
      'card[cvc]': cvc,
      'card[exp_month]': expMonth,
      'card[exp_year]': expYear,
    })
    .catch((error: unknown) => {
      // Says that the connection failed, or fans would look for the fault in their card.
      throw transportError(error);
    });
  const { id, error } = await response.json().catch(() => ({}));
  if (response.ok && typeof id === 'string') return id;
  // Any other error means that no card at all is accepted, so it is reported, without the card's data.
  if (error?.type !== 'card_error')
    captureError(new Error(`${error?.type} ${error?.code}: ${error?.message}`), 'createCardToken');
  throw new Error(i18n.t('refused', { ns: 'paymentCreate' }));
}
