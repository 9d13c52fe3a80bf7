import { day, hour, now } from './clock.ts';
import { onAccountDeleted } from './people.ts';
import { changePoints } from './points.ts';
import { changeTickets } from './purse.ts';
import { type Row, table } from './store.ts';

interface Gift {
  type: 'point' | 'gachaTicket' | 'noBonus';
  count: number;
}

/** Gifts for those who come back. */
export interface LoginBonus extends Row {
  /** Stamps have to be taken day after day; the others each have a day of their own. */
  isStampCard: boolean;
  gifts: Gift[];
  startDate: number;
  endDate: number;
}

/** What a fan has of it. Its id is "FAN:BONUS". */
interface Holder extends Row {
  /** Keys of the gifts, in the order in which they were taken; none when left out. */
  taken?: string[];
  /** When the last one was. */
  takenAt?: number;
  /** Set by test control: the key of the day, whatever the calendar says. */
  day?: number;
}

export const loginBonuses = table<LoginBonus>('LoginBonus');
const holders = table<Holder>('LoginBonusUser');

/** Days since long ago; a new one begins at midnight in Japan. */
const dayOf = (time: number) => Math.floor((time + 9 * hour) / day);

export const holderId = (userId: string, { id }: LoginBonus) => `${userId}:${id}`;

/** The number of the fan's current day (0 before the first one), and the gifts taken so far. */
export function standing(userId: string, bonus: LoginBonus): { today: number; taken: string[] } {
  const id = holderId(userId, bonus);
  const holder = holders.get(id);
  if (holder?.day !== undefined) return { today: holder.day, taken: holder.taken ?? [] };
  if (!bonus.isStampCard) return { today: dayOf(now()) - dayOf(bonus.startDate), taken: holder?.taken ?? [] };

  // Everybody got the first stamp when the card came out.
  const { taken = [], takenAt = bonus.startDate } = holder ?? { taken: ['1'] };
  const passed = dayOf(now()) - dayOf(takenAt);
  if (passed <= 0) return { today: taken.length, taken };
  return passed === 1 && taken.length < bonus.gifts.length ? { today: taken.length + 1, taken } : { today: 1, taken: [] };
}

export const isOn = ({ startDate, endDate }: LoginBonus) => startDate <= now() && now() < endDate;

/** Gives the fan the gift of the day; false, and nothing given, for any other or a second time. */
export function takeBonus(userId: string, bonus: LoginBonus, key: string): boolean {
  const { today, taken } = standing(userId, bonus);
  const gift = bonus.gifts[today - 1];
  if (!gift || key !== String(today) || taken.includes(key)) return false;
  const id = holderId(userId, bonus);
  holders.put({ ...holders.get(id), id, taken: [...taken, key], takenAt: now() });
  if (gift.type === 'point') changePoints(userId, gift.count, 'get:login');
  if (gift.type === 'gachaTicket') changeTickets(userId, gift.count, 'login:bonus');
  return true;
}

const nothing: Gift = { type: 'noBonus', count: 0 };
const points = (count: number): Gift => ({ type: 'point', count });
const tickets = (count: number): Gift => ({ type: 'gachaTicket', count });

/** Nothing is due to anybody before the next midnight. */
export function fillLoginBonus(start: number) {
  const dates = { startDate: start, endDate: start + 30 * day };
  const round = [points(10), tickets(2), nothing, points(50)];
  loginBonuses.put({
    ...dates,
    id: 'login-bonus-daily',
    isStampCard: false,
    gifts: Array.from({ length: 30 }, (_, place) => round[place % round.length] as Gift),
  });
  loginBonuses.put({
    ...dates,
    id: 'login-bonus-stamps',
    isStampCard: true,
    gifts: [points(10), nothing, nothing, tickets(1), points(30), tickets(2), nothing, nothing, nothing, nothing],
  });
}

onAccountDeleted((userId) => {
  for (const { id } of holders.all()) if (id.startsWith(`${userId}:`)) holders.delete(id);
});
