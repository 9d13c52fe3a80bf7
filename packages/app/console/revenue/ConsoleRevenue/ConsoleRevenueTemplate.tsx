/*
 * Lays out the revenue screen: a summary tab and a history tab, with a modal on top when the
 * artist needs a reminder to register something. `createContainer` joins it with
 * `useConsoleRevenue`, whose state and actions it passes down. The export button appears only on
 * the history tab, once there are transactions.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { FullWidthTabs } from '~/core/widgets/FullWidthTabs';
import { ArtistPaymentType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleRootLayout } from '../../shell/ConsoleScreenLayout';
import { CsvExportButton } from './CsvExportButton';
import { RevenueHistoryTable } from './RevenueHistoryTable';
import { RevenueRegistrationModal } from './RevenueRegistrationModal';
import { RevenueSummaryTab } from './RevenueSummaryTab';
import { registrationReminder } from './registrationReminder';
import { revenueTabs, useConsoleRevenue } from './useConsoleRevenue';

export function ConsoleRevenueTemplate({ state, ...actions }: ViewProps<typeof useConsoleRevenue>) {
  const { t } = useTranslator('consoleRevenue');
  const { tab, failure, artist, histories, list, yearOfRevenues } = state;
  // False until the artist has loaded, so neither the transfer button nor the reminder can show up
  // before that. Every payment type except Billing counts as a transfer.
  const isPaidByTransfer = !!artist && artist.paymentType !== ArtistPaymentType.Billing;
  // The modal is keyed by status, bank and business, so a change in one of them mounts it anew.
  // Once an active artist who lacked both has registered a bank account, the key goes from "active
  // false false" to "active true false" and the texts from `businessAndBank` to `business`.
  const reminder = isPaidByTransfer ? registrationReminder(artist) : undefined;

  return (
    <ConsoleRootLayout page="ConsoleRevenue" paymentType={artist?.paymentType} failure={failure}>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', minHeight: 80, px: 5 }}>
        <Typography variant="h4" component="h1">
          {t('title')}
        </Typography>
        {tab === 'revenueHistory' && !!histories?.length && (
          <CsvExportButton years={yearOfRevenues} onExportCSV={actions.onExportCSV} />
        )}
      </Stack>
      <FullWidthTabs
        labels={revenueTabs.map((label) => t(label))}
        value={revenueTabs.indexOf(tab)}
        onChange={(index) => actions.onChangeTab(revenueTabs[index] ?? tab)}
        disableAnimateTransitions
      >
        <Box sx={{ px: 5, py: 6 }}>
          <RevenueSummaryTab state={state} isPaidByTransfer={isPaidByTransfer} onApply={actions.onApply} />
        </Box>
        <RevenueHistoryTable list={list} histories={histories} />
      </FullWidthTabs>
      {reminder && <RevenueRegistrationModal key={`${artist?.status} ${!!artist?.bank} ${!!artist?.business}`} {...reminder} />}
    </ConsoleRootLayout>
  );
}

export const ConsoleRevenueContainer = createContainer(useConsoleRevenue, ConsoleRevenueTemplate);
