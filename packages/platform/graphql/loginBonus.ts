import { holderId, isOn, type LoginBonus, loginBonuses, standing, takeBonus } from '../world/loginBonus.ts';
import { type Context, type Resolvers, viewerId } from './context.ts';
import { Refusal } from './refusal.ts';
import { ticket } from './tickets.ts';

const notDue = () =>
  new Refusal(
    { ja: 'このログインボーナスは受け取り済みか、期限切れです。', en: 'This login bonus has been taken or has expired.' },
    { errorCode: 'LOGIN_BONUS_NOT_DUE' },
  );

const find =
  (isStampCard: boolean) =>
  (_: unknown, __: unknown, { account }: Context) =>
    account ? (loginBonuses.find((bonus) => bonus.isStampCard === isStampCard && isOn(bonus)) ?? null) : null;

const listGifts = ({ gifts }: LoginBonus) =>
  gifts.map(({ type, count }, place) => ({
    type,
    bonusKey: String(place + 1),
    metadata: {
      point: type === 'point' ? count : null,
      count: type === 'gachaTicket' ? count : null,
      gachaTicket: type === 'gachaTicket' ? ticket : null,
    },
  }));

export const loginBonusResolvers: Resolvers = {
  Query: { loginBonus: find(false), continuousLoginBonus: find(true) },

  LoginBonus: {
    bonuses: listGifts,
    createdAt: ({ startDate }: LoginBonus) => startDate,
    todayTargetDate: (bonus: LoginBonus, _: unknown, context) => standing(viewerId(context), bonus).today,
    loginBonusUser(bonus: LoginBonus, _: unknown, context) {
      const userId = viewerId(context);
      const all = listGifts(bonus);
      const { taken } = standing(userId, bonus);
      return { id: holderId(userId, bonus), obtainedBonuses: taken.flatMap((key) => all[Number(key) - 1] ?? []) };
    },
  },

  Mutation: {
    obtainLoginBonus(_: unknown, { inputs }: { inputs: { loginBonusId: string; bonusKey: string } }, context) {
      const userId = viewerId(context);
      const bonus = loginBonuses.get(inputs.loginBonusId);
      if (!bonus || !isOn(bonus) || !takeBonus(userId, bonus, inputs.bonusKey)) throw notDue();
      return bonus;
    },
  },
};
