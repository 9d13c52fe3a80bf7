/*
 * Renders the management screen with four histories of one artist, and counts how often the unpaid
 * notice and the cancel button appear.
 */
import { render, screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { MembershipTemplate } from './MembershipTemplate';

beforeAll(() => initI18n());

const year = 365 * 86_400_000;
const running = { type: 'stripe', cancelAtPeriodEnd: false, createdAt: 1, expiredAt: Date.now() + year };
/**
 * Expired two milliseconds into 1970, so it is over whatever the clock says.
 */
const past = { ...running, expiredAt: 2 };

test.each([
  ['runs', [running], 0, 1],
  ["couldn't be renewed", [past], 1, 1],
  ['was cancelled', [{ ...past, cancelAtPeriodEnd: true }], 0, 0],
  ['has been replaced', [{ ...running, createdAt: 3 }, past], 0, 1],
])('a membership that %s', (_, memberships, unpaid, stoppable) => {
  // The shared artist lets a later `createdAt` mark a replacement: 3 beats the 1 of `past`.
  const state = { memberships: memberships.map((each, id) => ({ ...each, id: `${id}`, artistId: 'artist-1' })), stop: {} };
  render(<MembershipTemplate state={state as never} />);
  expect(screen.queryAllByText('更新のお支払いを確認できていません。')).toHaveLength(unpaid);
  expect(screen.queryAllByText('更新をキャンセルする')).toHaveLength(stoppable);
});
