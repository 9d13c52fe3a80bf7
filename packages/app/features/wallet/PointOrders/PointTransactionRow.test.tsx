/*
 * Renders one row per kind of transaction and compares its whole text.
 */
import { render } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { PointTransactionRow } from './PointTransactionRow';

// The expected titles are real Japanese texts, so the translations have to be set up first.
beforeAll(() => initI18n());

const date = { createdAt: 0, formattedCreatedAt: '2026/12/01 09:00' };

// A mission's row has a title and the description. The last type isn't in the row's table, so the
// description takes the title's place.
test.each([
  ['get:charge', 1000, '1,000', 'ポイントチャージ'],
  ['consume:purchase', -1000, '-1,000', 'アイテム購入'],
  ['get:missionReward', 50, '50', 'ミッションクリア初めての投稿'],
  ['consume:expired', -50, '-50', '初めての投稿'],
])('points "%s"', (type, points, shown, words) => {
  const amounts = { transactionPrepaidPoint: points, formattedTransactionPrepaidPoint: shown };
  const description = '初めての投稿';
  const { container } = render(
    <PointTransactionRow
      transaction={{ __typename: 'PrepaidPointTransaction', id: '1', type, description, ...amounts, ...date }}
    />,
  );
  // `textContent` joins title, description, date and amount without separators.
  expect(container.textContent).toBe(`${words}${date.formattedCreatedAt}${shown}`);
});
