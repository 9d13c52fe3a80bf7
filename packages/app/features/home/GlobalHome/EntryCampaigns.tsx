/*
 * Lists campaigns under a heading, with three placeholder rows while loading. Props are compared
 * by content, so an equal list in a new array causes no new render.
 */
import Box from '@mui/material/Box';
import { equal } from '@wry/equality';
import { memo } from 'react';
import { ListRowSkeleton } from '~/core/widgets/ListRowSkeleton';
import { SectionHeading } from '~/core/widgets/SectionHeading';
import type { EntryCampaignRankingConnectionFragment } from '~/data/documents/fragments/EntryCampaignRankingConnection.generated';
import { CampaignRow } from '~/features/campaigns/shared/CampaignRow';
import { useTranslator } from '~/locales/useTranslator';

interface EntryCampaignsProps {
  loading: boolean;
  campaigns: readonly EntryCampaignRankingConnectionFragment[] | null | undefined;
}

/** The campaigns in which the fan takes part. */
export const EntryCampaigns = memo(function EntryCampaigns({ loading, campaigns }: EntryCampaignsProps) {
  const { t } = useTranslator('globalHome');
  // Null, undefined and an empty list count the same: once loading is over, the heading disappears
  // along with the rows. While loading, the section stays, so undefined campaigns give the heading
  // and three placeholders.
  if (!loading && !campaigns?.length) return null;
  return (
    <Box component="section">
      <SectionHeading title={t('rankingLabel')} />
      {loading && (
        <Box sx={{ px: 5 }}>
          {[1, 2, 3].map((index) => (
            <ListRowSkeleton key={index} />
          ))}
        </Box>
      )}
      {campaigns?.map((campaign) => (
        <CampaignRow key={campaign.id} campaign={campaign} />
      ))}
    </Box>
  );
}, equal);
