/*
 * Checks the way from a single bonus to the card built around it: first the reward that
 * `bonusRewardDisplay` derives, then the buttons, texts and requests of `ConsecutiveBonusModal`.
 * The modal cases share one five-day card and differ in which day is today and how many days have
 * been obtained. The obtaining callback is a mock, so each case decides whether a stamp succeeds.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { AppThemeProvider } from 'morvel-ui';
import { beforeAll, expect, test, vi } from 'vitest';
import { MessageProvider } from '~/core/messages/MessageProvider';
import { initI18n } from '~/locales/i18n';
import { bonusRewardDisplay } from './bonusRewardDisplay';
import { ConsecutiveBonusModal } from './ConsecutiveBonusModal';
import type { BonusElementFragment } from './LoginBonus.generated';

/**
 * The number goes into both `count` and `point`, since tickets are read from the first and points
 * from the second.
 */
const gift = (bonusKey: string, type: BonusElementFragment['type'], count = 0) =>
  ({ bonusKey, type, metadata: { count, point: count } }) as BonusElementFragment;

test.each([
  ['tickets', gift('1', 'gachaTicket', 2), { count: 2, typeName: 'gachaTicket' }],
  ['points', gift('1', 'point', 10), { count: 10, typeName: 'point' }],
  ['points without a number', { ...gift('1', 'point'), metadata: null }, { count: 0, typeName: 'point' }],
  ['nothing', gift('1', 'noBonus'), { count: null, typeName: null, icon: null }],
  ['no bonus at all', undefined, { count: null, typeName: null, icon: null }],
])('a reward of %s', (_, bonus, shown) => {
  expect(bonusRewardDisplay(bonus)).toMatchObject(shown);
});

/**
 * Gifts on days 1 and 4 only: from day 2 the next one is at index 3, and 3 - 1 gives the two days
 * expected below. After day 4 none follows.
 */
const bonuses = [
  gift('1', 'point', 10),
  gift('2', 'noBonus'),
  gift('3', 'noBonus'),
  gift('4', 'gachaTicket', 1),
  gift('5', 'noBonus'),
];

beforeAll(() => initI18n());

/**
 * `obtained` counts days from the first, so one less than `todayTargetDate` leaves today's stamp
 * open, and an equal number means it is already there.
 */
function renderModal(todayTargetDate: number, obtained: number, onObtainLoginBonus = vi.fn().mockResolvedValue(undefined)) {
  const loginBonusUser = { __typename: 'LoginBonusUser' as const, id: 'me', obtainedBonuses: bonuses.slice(0, obtained) };
  render(
    <AppThemeProvider>
      <MessageProvider>
        <ConsecutiveBonusModal
          open
          loginBonus={{ id: 'card', bonuses, todayTargetDate, loginBonusUser }}
          onObtainLoginBonus={onObtainLoginBonus}
        />
      </MessageProvider>
    </AppThemeProvider>,
  );
  return onObtainLoginBonus;
}

test.each([
  ['a gift', 4, 3, 'GETする', 'ガチャチケット'],
  ['nothing, but something in two days', 2, 1, '次へ', 'あと2日連続ログイン'],
])('a day of %s', async (_, today, obtained, button, text) => {
  const onObtain = renderModal(today, obtained);
  // The second click must neither send another request nor close the card that now shows the
  // reward.
  await userEvent.dblClick(screen.getByRole('button', { name: button }));
  expect(onObtain.mock.calls).toEqual([[{ loginBonusId: 'card', bonusKey: String(today) }]]);
  expect(screen.getByRole('dialog').textContent).toContain(text);
  expect(screen.getByRole('button', { name: '閉じる' })).toBeTruthy();
});

test('without a later reward there is nothing to go on to', () => {
  renderModal(5, 4);
  expect(screen.getByRole('button', { name: '次へ' })).toHaveProperty('disabled', true);
});

test("a card already stamped today isn't shown; one without a day can only be closed", () => {
  renderModal(1, 1);
  expect(screen.queryByRole('dialog')).toBeNull();
  // The first render leaves no button behind, so `getByRole`, which throws on several matches,
  // finds just this card's. Day 0 matches no bonus.
  renderModal(0, 1);
  expect(screen.getByRole('button').textContent).toBe('閉じる');
});

test('a refused stamp shows an error and can be tried again', async () => {
  // Only the first call rejects; the second click gets through because a failed stamp leaves the
  // button in place.
  const onObtain = renderModal(4, 3, vi.fn().mockRejectedValueOnce(new Error('no')).mockResolvedValue(undefined));
  await userEvent.click(screen.getByRole('button', { name: 'GETする' }));
  expect(await screen.findByRole('alert')).toBeTruthy();
  await userEvent.click(screen.getByRole('button', { name: 'GETする' }));
  expect(onObtain).toHaveBeenCalledTimes(2);
});
