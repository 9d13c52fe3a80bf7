import { render } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { PointTransactionRow } from './PointTransactionRow';

beforeAll(() => initI18n());

const date = { createdAt: 0, formattedCreatedAt: '2026/12/01 09:00' };

test.each([
  ['get:charge', 1000, '1,000', 'ポイントチャージ'],
  ['consume:purchase', -1000, '-1,000', 'アイテム購入'],
  ['get:missionReward', 50, '50', 'ミッションクリア'],
  ['consume:expired', -50, '-50', ''],
])('points "%s"', (type, points, shown, title) => {
  const amounts = { transactionPrepaidPoint: points, formattedTransactionPrepaidPoint: shown };
  const description = '初めての投稿';
  const { container } = render(
    <PointTransactionRow
      transaction={{ __typename: 'PrepaidPointTransaction', id: '1', type, description, ...amounts, ...date }}
    />,
  );
  const words = type === 'get:missionReward' || !title ? description : '';
  expect(container.textContent).toBe(`${title}${words}${date.formattedCreatedAt}${shown}`);
});
