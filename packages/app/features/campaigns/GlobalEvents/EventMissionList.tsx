/*
 * Shows the missions of the events page as an infinite list of cards, with four skeleton cards
 * while it loads. The paging state from useGlobalEvents goes to InfiniteList unchanged, and the
 * edges become cards that report their taps.
 */
import Stack from '@mui/material/Stack';
import { memo } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { MissionBoxFragment } from '~/data/documents/fragments/MissionBox.generated';
import { MissionCard, MissionCardSkeleton } from '~/features/missions/shared/MissionCard';
import { useTranslator } from '~/locales/useTranslator';
import type { useGlobalEvents } from './useGlobalEvents';

const { applicationKey } = EnvironmentConfig;

/**
 * While `page` is undefined so is `nodes`, which keeps a list without an answer apart from an
 * empty one, whose `nodes` is [].
 */
export function EventMissionList({ page, list }: ReturnType<typeof useGlobalEvents>['state']['missions']) {
  const { t } = useTranslator('globalEvents');
  return (
    <InfiniteList
      {...list}
      componentProps={{ spacing: 6, sx }}
      nodes={page?.edges.map(({ node }) => <EventMission key={node.id} mission={node} />)}
      emptyMessage={t('missionNotExist')}
      loadingComponent={
        <Stack spacing={6} sx={sx}>
          {Array.from({ length: 4 }, (_, index) => (
            <MissionCardSkeleton key={index} fullWidth />
          ))}
        </Stack>
      }
    />
  );
}

/**
 * Memoized by the mission object, so cards already shown are skipped when more are added.
 */
const EventMission = memo(function EventMission({ mission }: { mission: MissionBoxFragment }) {
  const { analytics } = useAnalytics();
  return (
    <MissionCard
      mission={mission}
      fullWidth
      withArtistName
      onClick={() => analytics?.track('click_select', { applicationKey, missionId: mission.id, name: 'eventMission' })}
    />
  );
});

/**
 * Shared by the list and its skeletons, so both have the same padding. It can stand below the
 * components because they read it only when they render.
 */
const sx = { px: 5, py: 4 } as const;
