/*
 * Renders the card with different items and compares the label and value pairs it shows, then
 * checks the way to the dialog for a protected item. The labels are the Japanese texts, so the
 * translations have to be loaded before the first test.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { AppThemeProvider } from 'morvel-ui';
import type { ComponentProps } from 'react';
import { beforeAll, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { ItemDetailCard } from './ItemDetailCard';

type Card = ComponentProps<typeof ItemDetailCard>;
type Item = NonNullable<NonNullable<Card['userItem']>['item']>;

/**
 * Has no issuedNumber, which is why the cases expect ∞ as the number of issues.
 */
const item: Item = { id: 'star', title: '一番星', price: 300, rarity: { name: 'Super Rare' } };

function renderCard(card: Card) {
  render(
    <AppThemeProvider>
      <ItemDetailCard {...card} />
    </AppThemeProvider>,
  );
}

/** The card's details as an object: each label with its value. */
function readFacts() {
  // Pairs terms and definitions by their position, so the card must render exactly one value for
  // each label, in the same order.
  const values = screen.getAllByRole('definition');
  return Object.fromEntries(screen.getAllByRole('term').map((label, index) => [label.textContent, values[index]?.textContent]));
}

beforeAll(() => initI18n());

/**
 * The two facts that each case shows; the third column of the table holds only what comes on top.
 * The comparison is of whole objects, so an unexpected fact fails the test too.
 */
const always = { レアリティ: 'Super Rare', 発行数: '∞' };
/**
 * The card hides the purchase limit by default, so the cases about limits have to turn it on.
 */
const forSale = { hiddenPurchaseLimit: false };

test.each<[string, Card, object]>([
  [
    'for sale, two for each fan',
    { ...forSale, userItem: { item: { ...item, purchaseLimitByUser: 2 }, serials: [] } },
    { 購入制限: '2' },
  ],
  ['for free', { ...forSale, userItem: { item: { ...item, price: 0, purchaseLimitByUser: 3 }, serials: [] } }, { 獲得制限: '3' }],
  ['a limit of 0 is none', { ...forSale, userItem: { item: { ...item, purchaseLimitByUser: 0 }, serials: [] } }, {}],
  ['not for sale here', { userItem: { item: { ...item, purchaseLimitByUser: 2 }, serials: [] } }, {}],
  ['one is protected', { userItem: { item, serials: [{ isProtected: true }, { isProtected: false }] } }, { 保有枚数: '1' }],
  ['all are protected', { userItem: { item, serials: [{ isProtected: true }] } }, {}],
])('%s', (_, card, more) => {
  renderCard(card);
  expect(readFacts()).toEqual({ ...always, ...more });
});

// The button is found as an enabled one and clicked: protection redirects the click to the dialog,
// and the caller's handler must stay untouched.
test('a protected item opens a dialog that says why it cannot be traded', async () => {
  const onClickTrade = vi.fn();
  renderCard({ userItem: { item, isUserProtected: true }, onClickTrade });
  await userEvent.click(screen.getByRole('button', { name: 'トレード' }));
  expect(screen.getByRole('dialog', { name: 'トレードできません' })).toBeTruthy();
  expect(onClickTrade).not.toHaveBeenCalled();
});
