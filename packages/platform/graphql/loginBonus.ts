/*
 * Resolves the two login bonuses, daily and stamp card, which differ here only in a flag on the
 * bonus. Progress is looked up per viewer for each field, so the bonus that the mutation returns
 * already shows the gift just taken.
 */
import { isRunning, type LoginBonus, loginBonuses, progressId, progressOf, takeBonus } from '../world/loginBonus.ts';
import { type Context, type Resolvers, viewerId } from './context.ts';
import { Refusal } from './refusal.ts';
import { ticket } from './tickets.ts';

const notDue = () =>
  new Refusal(
    { ja: 'このログインボーナスは受け取り済みか、期限切れです。', en: 'This login bonus has been taken or has expired.' },
    { errorCode: 'LOGIN_BONUS_NOT_DUE' },
  );

/**
 * Guests get null, and so does everybody while no bonus of this kind is running.
 */
const findBonus =
  (isStampCard: boolean) =>
  (_: unknown, __: unknown, { account }: Context) =>
    account ? (loginBonuses.find((bonus) => bonus.isStampCard === isStampCard && isRunning(bonus)) ?? null) : null;

/**
 * A key is the gift's position counted from 1, so changing the order of gifts changes what a
 * stored key stands for.
 */
const listGifts = ({ gifts }: LoginBonus) =>
  gifts.map(({ type, count }, index) => ({
    type,
    bonusKey: String(index + 1),
    metadata: {
      point: type === 'point' ? count : null,
      count: type === 'gachaTicket' ? count : null,
      gachaTicket: type === 'gachaTicket' ? ticket : null,
    },
  }));

export const loginBonusResolvers: Resolvers = {
  Query: { loginBonus: findBonus(false), continuousLoginBonus: findBonus(true) },

  LoginBonus: {
    bonuses: listGifts,
    createdAt: ({ startDate }: LoginBonus) => startDate,
    todayTargetDate: (bonus: LoginBonus, _: unknown, context) => progressOf(viewerId(context), bonus).today,
    loginBonusUser(bonus: LoginBonus, _: unknown, context) {
      const userId = viewerId(context);
      const all = listGifts(bonus);
      const { taken } = progressOf(userId, bonus);
      // Key "2" picks all[1]. A key past the end of the list adds nothing, since flatMap drops the
      // empty array.
      return { id: progressId(userId, bonus), obtainedBonuses: taken.flatMap((key) => all[Number(key) - 1] ?? []) };
    },
  },

  Mutation: {
    obtainLoginBonus(_: unknown, { inputs }: { inputs: { loginBonusId: string; bonusKey: string } }, context) {
      const userId = viewerId(context);
      const bonus = loginBonuses.get(inputs.loginBonusId);
      // The order matters: takeBonus runs only once the bonus is known to exist and to be running.
      // All three failures give the same refusal.
      if (!bonus || !isRunning(bonus) || !takeBonus(userId, bonus, inputs.bonusKey)) throw notDue();
      return bonus;
    },
  },
};
