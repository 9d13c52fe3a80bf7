import { isExpired } from '../graphql/points.ts';
import type { Call } from '../http/call.ts';
import { escapeHtml, htmlPage } from '../http/html.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { users } from '../world/people.ts';
import { cardTokens, registerCard } from '../world/points.ts';
import { newId } from '../world/store.ts';

const brands: [start: RegExp, brand: string][] = [
  [/^4/, 'Visa'],
  [/^(5[1-5]|2[2-7])/, 'MasterCard'],
  [/^3[47]/, 'American Express'],
  [/^35/, 'JCB'],
  [/^3[068]/, 'Diners Club'],
  [/^6/, 'Discover'],
];

/** Refused at once. */
const refusedNumber = '4000000000000002';
/** Accepted at first, but declined when money is charged. */
const declinedNumber = '4000000000000341';

/** Has to be confirmed by its owner once, when it is registered. */
const unconfirmedNumber = '4000002500003155';

/** Checks the length and the checksum. */
function isCardNumber(number: string) {
  if (!/^\d{13,19}$/.test(number)) return false;
  const sum = [...number].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}

/**
 * Stands in for the page of the card's bank, and for the back end's own address behind it, which registers the card once it is
 * confirmed.
 */
async function confirmationPage(call: Call) {
  const card = cardTokens.get(call.url.searchParams.get('token'));
  const user = users.get(call.url.searchParams.get('userId'));
  if (call.method === 'POST') {
    const isConfirmed = new URLSearchParams((await call.body()).toString()).has('confirm');
    if (isConfirmed && card && user) registerCard(user.id, card);
    return call.response.writeHead(303, { Location: '/setting/paymentDetail' }).end();
  }
  const name = escapeHtml(`${card?.brand} **** ${card?.last4}`);
  return call.sendHtml(
    htmlPage(
      'Demo bank',
      `<h1>Is this you?</h1>
<p>This page stands in for the bank of your card on this machine: ${name}.</p>
<form method="post"><button name="confirm">Confirm</button><button>Refuse</button></form>`,
      'en',
    ),
  );
}

/** Stands in for the payment service that turns card data into a token. The full number and the security code aren't stored. */
export async function cardService(call: Call) {
  if (call.path === '/card-service/confirmation') return confirmationPage(call);
  if (!(await applyIntercept(call, 'cardToken'))) return;
  const refuse = (message: string, status = 402) =>
    call.sendJson({ error: { type: status === 402 ? 'card_error' : 'invalid_request_error', message } }, status);
  if (call.method !== 'POST' || call.path !== '/card-service/v1/tokens') return refuse('Unknown request.', 404);
  if (!/^Bearer \S+$/.test(call.header('authorization') ?? '')) return refuse('The key is missing.', 401);

  const form = new URLSearchParams((await call.body()).toString());
  const read = (name: string) => form.get(`card[${name}]`)?.trim() ?? '';
  const [number, name, expMonth, expYear] = [read('number'), read('name'), read('exp_month'), read('exp_year')];
  const isWrong = !isCardNumber(number) || !name || !/^\d{3,4}$/.test(read('cvc')) || number === refusedNumber;
  if (isWrong || !/^\d{1,2}$/.test(expMonth) || isExpired(Number(expMonth), Number(expYear)))
    return refuse('Your card was refused.');

  const id = `tok_${newId()}`;
  const brand = brands.find(([start]) => start.test(number))?.[1] ?? 'Unknown';
  cardTokens.put({
    id,
    token: id,
    brand,
    last4: number.slice(-4),
    name,
    expMonth,
    expYear,
    isDeclined: number === declinedNumber,
    needsConfirmation: number === unconfirmedNumber,
  });
  return call.sendJson({ id, object: 'token' });
}
