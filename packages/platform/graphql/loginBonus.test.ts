/*
 * Checks the daily login bonus and the stamp card by signing in as a fresh account and moving the
 * platform's clock by whole days. One platform serves all the tests and is reset before each, so
 * each test signs in anew. The helpers share one selection of fields, which lets the answer to a
 * mutation be compared like the answer to a query.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';
import { day } from '../world/clock.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

type Ask = Awaited<ReturnType<typeof platform.signIn>>;

const fields = '{ id todayTargetDate loginBonusUser { obtainedBonuses { bonusKey type metadata { point count } } } }';
const read = async (ask: Ask) => {
  const { loginBonus, continuousLoginBonus } = await ask(`{ loginBonus ${fields} continuousLoginBonus ${fields} }`);
  return { daily: loginBonus, stamps: continuousLoginBonus };
};
const take = (ask: Ask, id: string, key: number) =>
  ask(`mutation { obtainLoginBonus(inputs: { loginBonusId: "${id}", bonusKey: "${key}" }) ${fields} }`);
const readBalances = async (ask: Ask) => {
  const { prepaidPointBalance, user } = await ask(
    '{ prepaidPointBalance { balance } user { gachaTicket(id: "organization:org-velmiranoste-001") { available } } }',
  );
  return [prepaidPointBalance.balance, user.gachaTicket.available];
};
/**
 * A partial match on the error code, which is the same for a gift already taken and for one whose
 * day has passed.
 */
const notDue = { extensions: { errorCode: 'LOGIN_BONUS_NOT_DUE' } };

test('nothing is due on the first day, and guests have no bonus', async () => {
  const { daily, stamps } = await read(await platform.signIn('empty'));
  // The two bonuses begin differently: the daily one stands at day 0 with nothing obtained, the
  // stamp card at day 1 with its first stamp already given.
  expect(daily).toMatchObject({ todayTargetDate: 0, loginBonusUser: { obtainedBonuses: [] } });
  expect(stamps).toMatchObject({ todayTargetDate: 1, loginBonusUser: { obtainedBonuses: [{ bonusKey: '1' }] } });
  expect(await platform.ask('{ loginBonus { id } continuousLoginBonus { id } }')).toEqual({
    loginBonus: null,
    continuousLoginBonus: null,
  });
});

test('a bonus is given once, on its day', async () => {
  const ask = await platform.signIn('empty');
  const [points, tickets] = await readBalances(ask);
  await platform.control('clock', { advanceMs: day });
  const { daily } = await read(ask);
  const { obtainLoginBonus } = await take(ask, daily.id, 1);
  // Day 1 brings 10 points, and day 2 further down brings 2 tickets, which gives the sums compared
  // at the end.
  expect(obtainLoginBonus.loginBonusUser.obtainedBonuses.at(-1)).toMatchObject({ type: 'point', metadata: { point: 10 } });
  await expect(take(ask, daily.id, 1)).rejects.toMatchObject(notDue);
  await platform.control('clock', { advanceMs: day });
  // A new day does not reopen yesterday's gift; just the key of the current day can be taken.
  await expect(take(ask, daily.id, 1)).rejects.toMatchObject(notDue);
  await take(ask, daily.id, 2);
  expect(await readBalances(ask)).toEqual([points + 10, tickets + 2]);
  const { prepaidPointTransactions, gachaTicketOrders } = await ask(`{
    prepaidPointTransactions { edges { node { ... on PrepaidPointTransaction { type } } } }
    gachaTicketOrders { edges { node { ... on GachaTicketOrder { orderType } } } } }`);
  expect(prepaidPointTransactions.edges[0].node.type).toBe('get:login');
  expect(gachaTicketOrders.edges[0].node.orderType).toBe('login:bonus');
});

// Each number is how many days pass, and before every number but the first the stamp then due is
// taken. So [1, 2] lets a day pass, takes stamp 2 and then skips a day, which empties the card.
// Ten ones take stamps 2 to 10 on top of the given first, and the day after the full card starts a
// new one.
test.each([
  ['the next day', [1], { today: 2, stamped: 1 }],
  ['a day after a stamp', [1, 1], { today: 3, stamped: 2 }],
  ['a missed day', [1, 2], { today: 1, stamped: 0 }],
  ['a full card', [1, 1, 1, 1, 1, 1, 1, 1, 1, 1], { today: 1, stamped: 0 }],
])('the stamp card after %s', async (_, days, { today, stamped }) => {
  const ask = await platform.signIn('empty');
  for (const [index, passed] of days.entries()) {
    if (index) {
      // Read again in each round, because the key to take is the target date as the clock now has
      // it.
      const { stamps } = await read(ask);
      await take(ask, stamps.id, stamps.todayTargetDate);
    }
    await platform.control('clock', { advanceMs: passed * day });
  }
  const { stamps } = await read(ask);
  expect([stamps.todayTargetDate, stamps.loginBonusUser.obtainedBonuses.length]).toEqual([today, stamped]);
});
