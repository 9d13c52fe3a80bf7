/*
 * Lays out the dashboard from the state of useConsoleDashboard, which the container at the end
 * connects to it. Placeholders stand in until data arrives, then the sales card and, where they
 * apply, the membership banner and the tips appear. The banner and the card's membership row
 * exclude each other, as one needs a missing subscription and the other an existing one.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ScreenReaderHeading } from '~/core/frame/ScreenReaderHeading';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistPaymentType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleRootLayout } from '../../shell/ConsoleScreenLayout';
import { DashboardTips } from './DashboardTips';
import { MembershipBanner } from './MembershipBanner';
import { SalesSummaryCard } from './SalesSummaryCard';
import { useConsoleDashboard } from './useConsoleDashboard';

const { modules } = EnvironmentConfig;

/** The console's first page: what the artist has earned, and what to do next. */
export function ConsoleDashboardTemplate({ state }: ViewProps<typeof useConsoleDashboard>) {
  // The tips can already be set while loading, with every step marked as not done. That is why the
  // view checks loading as well before it shows them.
  const { loading, failure, artistId, artist, totalSales, memberships, tips } = state;
  const { t } = useTranslator('sideMenu');
  const paymentType = artist?.paymentType;
  // This is also false before the artist has loaded, so the banner's condition tests the artist
  // first. Without that test, a missing artist would look like one who has no membership.
  const hasMembership = !!artist?.subscription;
  return (
    <ConsoleRootLayout page="ConsoleDashboard" paymentType={paymentType} failure={failure} isFullScreen={false} hasFooter margin>
      <ScreenReaderHeading>{t('console')}</ScreenReaderHeading>
      <Stack spacing={6} sx={{ py: 6 }}>
        {loading && (
          <>
            <Skeleton variant="rectangular" height={124} />
            <Skeleton variant="rectangular" height={200} />
          </>
        )}
        {artist && modules.membership && !hasMembership && paymentType === ArtistPaymentType.Connect && <MembershipBanner />}
        {artist && (
          <SalesSummaryCard
            artistId={artistId}
            totalSales={totalSales}
            memberships={memberships}
            paymentType={paymentType}
            showMembership={modules.membership && hasMembership}
          />
        )}
        {!loading && tips && <DashboardTips artistId={artistId} tips={tips} />}
      </Stack>
    </ConsoleRootLayout>
  );
}

export const ConsoleDashboardContainer = createContainer(useConsoleDashboard, ConsoleDashboardTemplate);
