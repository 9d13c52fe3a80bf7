import type { Call } from '../http/call.ts';
import { planOfProduct, recordStoreSale, takeSoldMembership } from '../world/memberships.ts';
import { users } from '../world/people.ts';
import { changePoints, pointPacks } from '../world/points.ts';

/** How long it takes until an app store's server reports a purchase to the back end. */
const reportDelay = 4000;

const later = (callback: () => unknown) => void setTimeout(callback, reportDelay).unref();

/** Stands in for an app store: the simulated phone of the browser tests reports each purchase with POST {userId, productId}. */
export async function storeService(call: Call) {
  if (!call.isLocal || call.method !== 'POST') return call.send(403, 'text/plain', 'Only a store may tell of purchases.');
  const input = await call.json();
  const [userId, productId] = [String(input.userId), String(input.productId)];
  const pack = pointPacks.find((each) => each.productId === productId);
  const plan = planOfProduct(productId);
  if (!users.get(userId) || (!pack && !plan)) return call.send(404, 'text/plain', 'Unknown product or user.');
  if (plan) {
    if (!recordStoreSale(userId, productId)) return call.send(409, 'text/plain', 'You are already subscribed.');
    // The client may have been closed right after the payment, and then never reports it.
    later(() => takeSoldMembership(userId, productId));
  }
  if (pack && !pack.isNeverCredited) later(() => users.get(userId) && changePoints(userId, pack.points, 'get:charge'));
  return call.sendJson({});
}
