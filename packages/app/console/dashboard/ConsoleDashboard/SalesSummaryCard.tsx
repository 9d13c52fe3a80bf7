/*
 * Sums up the artist's business in a list of figures, with links to the matching pages below.
 * Payment type, store module and membership each decide about their own row, independently of one
 * another. Sales and memberships arrive as finished text through the props, whereas the number of
 * items comes from a search that the card starts itself.
 */
import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { TextLink } from 'morvel-ui';
import type { ReactNode } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { ArtistPaymentType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { useItemsOnSale } from './useItemsOnSale';

/**
 * Both figures are strings already formatted for display, so the card adds no number formatting of
 * its own.
 */
interface SalesSummaryCardProps {
  artistId: string;
  totalSales: string;
  memberships: string;
  paymentType: ArtistPaymentType | null | undefined;
  showMembership: boolean;
}

const hasStore = EnvironmentConfig.modules.store;

export function SalesSummaryCard({ artistId, totalSales, memberships, paymentType, showMembership }: SalesSummaryCardProps) {
  const { t } = useTranslator('consoleHome');
  const { routerPages } = useRouter();
  const isPaidByTransfer = paymentType === ArtistPaymentType.Connect;
  // Avoids an empty frame when no row applies. It has to come after the hooks above, which React
  // needs to run in the same order on every render. With just the store on, the card has one row
  // and no links.
  if (!isPaidByTransfer && !hasStore && !showMembership) return null;

  return (
    <Card elevation={0} sx={{ display: 'grid', gap: 5, p: 5, border: 1, borderColor: 'grey.100', borderRadius: 1 }}>
      <Stack component="dl" spacing={5} sx={{ m: 0 }}>
        {isPaidByTransfer && <Row label={t('salesAmount')}>{totalSales + t('yen')}</Row>}
        {hasStore && (
          <Row label={t('itemsSold')}>
            <ItemsOnSale artistId={artistId} />
          </Row>
        )}
        {showMembership && <Row label={t('memberships')}>{memberships}</Row>}
      </Stack>
      <Stack direction="row" sx={{ flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 5 }}>
        {isPaidByTransfer && (
          <TextLink variant="caption" href={routerPages.ConsoleRevenue}>
            {t('revenue')}
          </TextLink>
        )}
        {showMembership && (
          <TextLink variant="caption" href={routerPages.ConsoleMembership}>
            {t('membership')}
          </TextLink>
        )}
      </Stack>
    </Card>
  );
}

/**
 * A component of its own, so that the search runs only when the store row is shown; a hook can't
 * be called conditionally inside the card. Until the count is known it returns undefined, and the
 * row shows its label alone.
 */
const ItemsOnSale = ({ artistId }: { artistId: string }) => useItemsOnSale(artistId);

/**
 * The dt and dd pair up inside the dl of the card, where HTML allows a div around each group.
 */
const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <Box sx={{ display: 'flex', alignItems: 'baseline', justifyContent: 'space-between', gap: 4 }}>
    <Typography variant="body2" component="dt">
      {label}
    </Typography>
    <Typography variant="h4" component="dd" sx={{ m: 0, overflowWrap: 'anywhere' }}>
      {children}
    </Typography>
  </Box>
);
