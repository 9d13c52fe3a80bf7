/*
 * Checks how a row of the ticket history writes gains, zero and losses, and that its title is
 * translated.
 */
import { render, screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { TicketOrderRow } from './TicketOrderRow';

// The test looks for the Japanese title, so the texts have to be set up first.
beforeAll(() => initI18n());

test.each([
  [10, '+10'],
  [0, '0'],
  [-1, '-1'],
])('%i tickets read "%s"', (count, shown) => {
  render(
    <TicketOrderRow
      order={{
        __typename: 'GachaTicketOrder',
        id: '1',
        orderType: 'serial',
        title: 'QRCodeReward',
        count,
        createdAt: 0,
        formattedCreatedAt: '',
      }}
    />,
  );
  expect(screen.getByText('QRコード報酬')).toBeTruthy();
  expect(screen.getByText(shown)).toBeTruthy();
});
