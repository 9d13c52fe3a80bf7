/*
 * Lists the users whose copies can be traded, for the fan to choose from. The loaded edges are
 * filtered by `countTradable`, so fewer rows may show than were fetched. When the filter leaves
 * none and more pages remain, `useSearchForRows` is told so and is given the same `onFetchMore` as
 * the list.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { useSearchForRows } from '../shared/useSearchForRows';
import type { TradableUsersConnectionFragment } from './CollectionItemDetail.generated';
import { countTradable } from './countTradable';
import { TradableUserRow, TradableUserRowSkeleton } from './TradableUserRow';

interface TradeRequestUserSelectProps {
  loading: boolean;
  itemId: string;
  hasNextPage: boolean;
  tradableUsers?: TradableUsersConnectionFragment | null;
  onClose: () => void;
  onFetchMore: () => Promise<unknown>;
}

/** The fans who hold an item that they might part with. */
export function TradeRequestUserSelect(props: TradeRequestUserSelectProps) {
  const { loading, itemId, hasNextPage, tradableUsers, onClose, onFetchMore } = props;
  const { t } = useTranslator('tradeRequestUserSelect');
  // A missing or null connection gives an empty array. Of three loaded users with counts 2, 0 and
  // 1, two stay.
  const holders = tradableUsers?.edges.filter(({ node }) => countTradable(node) > 0) ?? [];
  // With 20 loaded edges that all count 0 and `hasNextPage` true, the first argument is true; a
  // single holder makes it false.
  const { searching, failed, searchAgain } = useSearchForRows(holders.length === 0 && hasNextPage, onFetchMore);
  // Includes the search, so that the heading stays while no holder has turned up yet.
  const isWaiting = loading || searching;

  return (
    <BaseLayout isFullScreen margin header={{ left: <IconButton.Back edge="start" onClick={onClose} />, title: t('title') }}>
      {(holders.length > 0 || isWaiting) && <Typography sx={{ py: 4 }}>{t('yourChoice')}</Typography>}
      <InfiniteList
        nodes={holders.map(({ node }) => <TradableUserRow key={node.id} itemId={itemId} userTrade={node} />)}
        componentProps={{ spacing: 0 }}
        loading={isWaiting}
        hasNextPage={hasNextPage}
        onFetchMore={onFetchMore}
        onLoadAgain={failed ? searchAgain : undefined}
        emptyMessage={t('emptyMessage')}
        loadingComponent={
          <Stack>
            {[1, 2, 3, 4, 5].map((place) => (
              <TradableUserRowSkeleton key={place} />
            ))}
          </Stack>
        }
      />
    </BaseLayout>
  );
}
