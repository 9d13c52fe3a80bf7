/*
 * Checks around the boundary of ten remaining items which draw buttons of a limited gacha are
 * enabled.
 */
import { render, screen } from '@testing-library/react';
import { AppThemeProvider } from 'morvel-ui';
import { beforeAll, expect, test } from 'vitest';
import type { GachaDetailNodeFragment } from '~/data/documents/fragments/GachaDetailNode.generated';
import { initI18n } from '~/locales/i18n';
import { GachaDrawButtons } from './GachaDrawButtons';

/**
 * The cast permits a partial fragment. With isSoldOut absent, the two draw buttons are rendered
 * and not the sold-out one.
 */
const limited = { gachaRollType: 'prepaid_point', price: 300, isLimited: true } as GachaDetailNodeFragment;

// The buttons are looked up by their Japanese labels, so the translations must be ready before
// rendering.
beforeAll(() => initI18n());

test.each([
  [1, false],
  [9, false],
  [10, true],
])('%i left in a limited gacha: one can be drawn, and ten: %s', (remainingLimitedItemCount, canDrawTen) => {
  render(
    <AppThemeProvider>
      <GachaDrawButtons
        gacha={{ ...limited, remainingLimitedItemCount }}
        disabled={false}
        isOutside={false}
        isPending={() => false}
        onClickTrigger={() => {}}
      />
    </AppThemeProvider>,
  );
  // Matches just the start of the name, since the price follows.
  expect(screen.getByRole('button', { name: /^1回引く/ })).toHaveProperty('disabled', false);
  expect(screen.getByRole('button', { name: /^10回引く/ })).toHaveProperty('disabled', !canDrawTen);
});
