/*
 * Lays out the console's list of campaigns. The container connects the hook that loads them to the
 * template, which turns each edge into a row and passes the paging state on to the list.
 */
import Typography from '@mui/material/Typography';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { ListRowSkeleton } from '~/core/widgets/ListRowSkeleton';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleRootLayout } from '../../shell/ConsoleScreenLayout';
import { ConsoleCampaignRow } from './ConsoleCampaignRow';
import { useConsoleCampaigns } from './useConsoleCampaigns';

export function ConsoleCampaignsTemplate({ state }: ViewProps<typeof useConsoleCampaigns>) {
  const { t } = useTranslator('consoleCampaigns');
  // `campaigns` may be undefined, and then `nodes` is undefined too, not an empty array. That
  // keeps "no page yet" apart from "no campaigns".
  const { campaigns, list, paymentType } = state;
  return (
    <ConsoleRootLayout page="ConsoleCampaigns" paymentType={paymentType} margin>
      <Typography variant="h3" component="h1" sx={{ py: 5 }}>
        {t('title')}
      </Typography>
      <InfiniteList
        {...list}
        nodes={campaigns?.edges.map(({ node }) => <ConsoleCampaignRow key={node.id} campaign={node} />)}
        componentProps={{ spacing: 5 }}
        emptyMessage={t('missionEmptyMessage')}
        loadingComponent={Array.from({ length: 5 }, (_, index) => <ListRowSkeleton key={index} />)}
      />
    </ConsoleRootLayout>
  );
}

/**
 * The template takes its data through props alone, so it can also be rendered with a prepared
 * state.
 */
export const ConsoleCampaignsContainer = createContainer(useConsoleCampaigns, ConsoleCampaignsTemplate);
