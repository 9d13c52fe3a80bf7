/*
 * Sums up an artist's money: a card for the sales, one for what can be transferred, the notes, and
 * a button to apply for the transfer. A click on that button only opens `ConfirmDialog`, which
 * receives `onApply` as its confirm action. The line for tips is there only if the live stream
 * module is switched on.
 */
import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useTranslator } from '~/locales/useTranslator';
import { RevenueAmountCard } from './RevenueAmountCard';
import { RevenueNotes } from './RevenueNotes';
import type { useConsoleRevenue } from './useConsoleRevenue';

interface RevenueSummaryTabProps {
  state: ReturnType<typeof useConsoleRevenue>['state'];
  /**
   * Together with the status "active", this decides whether the transfer button exists at all. A
   * falsy `formattedTotalBalanceNumber` merely disables it.
   */
  isPaidByTransfer: boolean;
  /**
   * Goes to the dialog as it is: this component neither awaits it nor catches its errors.
   */
  onApply: () => Promise<unknown>;
}

export function RevenueSummaryTab({ state, isPaidByTransfer, onApply }: RevenueSummaryTabProps) {
  const { t, i18n } = useTranslator('consoleRevenue');
  const [isConfirming, setIsConfirming] = useState(false);
  // `balance` is undefined both before the answer and when there are no transactions. The
  // condition of the second card therefore includes `loading`: without it the skeleton would be
  // missing, and the notes would jump down as soon as a balance arrives.
  const { loading, artist, salesReport, balance } = state;

  return (
    <Stack spacing={5}>
      <RevenueAmountCard
        loading={loading}
        title={t('totalSales')}
        value={salesReport?.formattedTotalSales}
        items={[
          [t('store'), salesReport?.store?.formattedTotalSales],
          [t('membership'), salesReport?.subscription?.formattedTotalSales],
          ...(EnvironmentConfig.modules.liveStream ? [[t('tips'), salesReport?.tip?.formattedTotalSales] as const] : []),
        ]}
      />
      {(loading || balance) && (
        <RevenueAmountCard
          loading={loading}
          title={t('transferableAmount')}
          value={balance?.formattedTotalBalance}
          items={[
            [t('currentSavings'), balance?.formattedBalance],
            [t('AmountInTheTransfer'), balance?.formattedBalanceInPayout],
          ]}
        />
      )}
      <RevenueNotes />
      {isPaidByTransfer && artist?.status === 'active' && (
        <Button
          size="large"
          aria-haspopup="dialog"
          disabled={!balance?.formattedTotalBalanceNumber}
          onClick={() => setIsConfirming(true)}
          sx={{ alignSelf: 'center', minWidth: 244 }}
        >
          {t('applyForTransfer')}
        </Button>
      )}
      <ConfirmDialog
        open={isConfirming}
        onClose={() => setIsConfirming(false)}
        title={t('titleConfirm')}
        content={t('contentConfirm')}
        cancelText={i18n.t('cancel')}
        confirmText={t('okConfirm')}
        onConfirm={onApply}
        successText={t('transferCompleted')}
        staysOpenOnRefusal
      />
    </Stack>
  );
}
