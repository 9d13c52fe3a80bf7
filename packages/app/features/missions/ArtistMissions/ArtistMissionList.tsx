/*
 * Turns pages of missions into cards inside an endless list, with five skeletons for the time of
 * loading. `MissionCards` takes finished nodes, so lists with other data can share its spacing and
 * empty message.
 */
import Stack from '@mui/material/Stack';
import type { ReactNode } from 'react';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { MissionCard, MissionCardSkeleton } from '../shared/MissionCard';
import type { useArtistMissions } from './useArtistMissions';

type State = ReturnType<typeof useArtistMissions>['state'];

/**
 * Without a page `nodes` is undefined rather than an empty array, which keeps "not loaded"
 * distinct from "no missions".
 */
export const ArtistMissionList = ({ page, list }: State['missions']) => (
  <MissionCards list={list} nodes={page?.edges.map(({ node }) => <MissionCard key={node.id} mission={node} fullWidth />)} />
);

/** The list of either tab. */
export function MissionCards({ list, nodes }: { list: PagedList; nodes: ReactNode[] | undefined }) {
  const { t } = useTranslator('artistMissions');
  return (
    <InfiniteList
      {...list}
      nodes={nodes}
      componentProps={{ spacing: 5, sx }}
      emptyMessage={t('missionEmptyMessage')}
      loadingComponent={
        <Stack spacing={5} sx={sx}>
          {Array.from({ length: 5 }, (_, index) => (
            <MissionCardSkeleton key={index} fullWidth />
          ))}
        </Stack>
      }
    />
  );
}

/**
 * Shared by the list and its skeletons, so that the cards appear where the skeletons stood.
 */
const sx = { px: 5, py: 4 } as const;
