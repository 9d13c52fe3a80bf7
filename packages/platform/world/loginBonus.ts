import { day, hour, now } from './clock.ts';
import { onAccountDeleted } from './people.ts';
import { changePoints } from './points.ts';
import { changeTickets } from './purse.ts';
import { type Row, table } from './store.ts';

interface Gift {
  type: 'point' | 'gachaTicket' | 'noBonus';
  count: number;
}

/** A series of gifts, for opening the application each day. */
export interface LoginBonus extends Row {
  /** The gifts of a stamp card have to be taken day after day; others each have a day of their own. */
  isStampCard: boolean;
  gifts: Gift[];
  startDate: number;
  endDate: number;
}

/** A fan's progress with a login bonus. Its id is "FAN:BONUS". */
interface BonusProgress extends Row {
  /** Keys of the taken gifts, in order; unset: none. */
  taken?: string[];
  /** When the last one was taken. */
  takenAt?: number;
  /** Set by test control: the number of the current day, whatever the calendar says. */
  day?: number;
}

export const loginBonuses = table<LoginBonus>('LoginBonus');
const bonusProgress = table<BonusProgress>('LoginBonusUser');

/** Days since 1970; a new one begins at midnight in Japan. */
const dayOf = (time: number) => Math.floor((time + 9 * hour) / day);

export const progressId = (userId: string, { id }: LoginBonus) => `${userId}:${id}`;

/** The number of the fan's current day (0 before the first one), and the gifts taken so far. */
export function progressOf(userId: string, bonus: LoginBonus): { today: number; taken: string[] } {
  const id = progressId(userId, bonus);
  const progress = bonusProgress.get(id);
  if (progress?.day !== undefined) return { today: progress.day, taken: progress.taken ?? [] };
  if (!bonus.isStampCard) return { today: dayOf(now()) - dayOf(bonus.startDate), taken: progress?.taken ?? [] };

  // Everybody got the first stamp when the card came out.
  const { taken = [], takenAt = bonus.startDate } = progress ?? { taken: ['1'] };
  const passed = dayOf(now()) - dayOf(takenAt);
  if (passed <= 0) return { today: taken.length, taken };
  return passed === 1 && taken.length < bonus.gifts.length ? { today: taken.length + 1, taken } : { today: 1, taken: [] };
}

export const isRunning = ({ startDate, endDate }: LoginBonus) => startDate <= now() && now() < endDate;

/** Gives the fan the gift of the day. Returns false, and gives nothing, for any other gift or a second time. */
export function takeBonus(userId: string, bonus: LoginBonus, key: string): boolean {
  const { today, taken } = progressOf(userId, bonus);
  const gift = bonus.gifts[today - 1];
  if (!gift || key !== String(today) || taken.includes(key)) return false;
  const id = progressId(userId, bonus);
  bonusProgress.put({ ...bonusProgress.get(id), id, taken: [...taken, key], takenAt: now() });
  if (gift.type === 'point') changePoints(userId, gift.count, 'get:login');
  if (gift.type === 'gachaTicket') changeTickets(userId, gift.count, 'login:bonus');
  return true;
}

const nothing: Gift = { type: 'noBonus', count: 0 };
const points = (count: number): Gift => ({ type: 'point', count });
const tickets = (count: number): Gift => ({ type: 'gachaTicket', count });

/** No fan can take a gift before the next midnight. */
export function fillLoginBonus(start: number) {
  const dates = { startDate: start, endDate: start + 30 * day };
  const round = [points(10), tickets(2), nothing, points(50)];
  loginBonuses.put({
    ...dates,
    id: 'login-bonus-daily',
    isStampCard: false,
    gifts: Array.from({ length: 30 }, (_, index) => round[index % round.length]),
  });
  loginBonuses.put({
    ...dates,
    id: 'login-bonus-stamps',
    isStampCard: true,
    gifts: [points(10), nothing, nothing, tickets(1), points(30), tickets(2), nothing, nothing, nothing, nothing],
  });
}

onAccountDeleted((userId) => {
  for (const { id } of bonusProgress.all()) if (id.startsWith(`${userId}:`)) bonusProgress.delete(id);
});
