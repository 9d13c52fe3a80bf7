/*
 * Renders the loaded threads as cards in an endless list, with skeletons while loading and a
 * message when there are none. Paging comes ready from `useArtistThreads` in `list` and is handed
 * on as it is. A click on a card is tracked here, while the card itself opens the thread or its
 * notice.
 */
import Stack from '@mui/material/Stack';
import { useCallback } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ThreadCard } from '../shared/ThreadCard';
import { ThreadCardSkeleton } from '../shared/ThreadCardSkeleton';
import type { useArtistThreads } from './useArtistThreads';

const { applicationKey } = EnvironmentConfig;

/**
 * Taken from the hook's return type, so a change of the state there shows up here as a type error.
 */
type ThreadListProps = Pick<ReturnType<typeof useArtistThreads>['state'], 'threads' | 'list' | 'hasPatron'>;

export function ThreadList({ threads, list, hasPatron }: ThreadListProps) {
  const { t } = useTranslator('artistThreads');
  const { analytics } = useAnalytics();
  // One function for all cards, which are then only rendered again when their thread changes.
  const track = useCallback(
    ({ id: threadId, artistId }: ThreadBoxFragment) =>
      analytics?.track('click_select', { applicationKey, artistId, threadId, name: 'thread' }),
    [analytics],
  );

  // `nodes` is undefined while there is no page and an empty array for a page without threads,
  // which keeps "not loaded" apart from "empty".
  return (
    <InfiniteList
      {...list}
      nodes={threads?.edges.map(({ node }) => <ThreadCard key={node.id} thread={node} hasPatron={hasPatron} onClick={track} />)}
      componentProps={{ spacing: 5 }}
      emptyMessage={t('threadListEmptyMessage')}
      loadingComponent={
        <Stack spacing={5}>
          <ThreadCardSkeleton />
          <ThreadCardSkeleton />
          <ThreadCardSkeleton />
        </Stack>
      }
    />
  );
}
