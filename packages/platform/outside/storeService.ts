import type { Call } from '../http/call.ts';
import { users } from '../world/people.ts';
import { changePoints, pointPacks } from '../world/points.ts';

/** How long a store takes to tell the back end of a purchase. */
const reportDelay = 4000;

/** The app store's word that a fan has paid: POST {userId, productId}. Comes from the simulated phone on this machine. */
export async function storeService(call: Call) {
  if (!call.isLocal || call.method !== 'POST') return call.send(403, 'text/plain', 'Only a store may tell of purchases.');
  const { userId, productId } = await call.json();
  const pack = pointPacks.find((each) => each.productId === productId);
  if (!pack || !users.get(String(userId))) return call.send(404, 'text/plain', 'Unknown product or user.');
  if (!pack.isNeverCredited) {
    const credit = () => users.get(String(userId)) && changePoints(String(userId), pack.points, 'get:charge');
    setTimeout(credit, reportDelay).unref();
  }
  return call.sendJson({});
}
