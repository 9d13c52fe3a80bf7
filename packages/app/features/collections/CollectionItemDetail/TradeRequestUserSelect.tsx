/*
 * Lists the owners whose copies are free for a trade, as the second step of the item dialog. The
 * query's edges are filtered here, so a loaded page can add fewer rows than it has edges, or none.
 * That is why the hint above the list depends on more than the rows at hand: it also shows while a
 * page is loading or another one is left.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import type { TradableUsersConnectionFragment } from './CollectionItemDetail.generated';
import { countTradable } from './countTradable';
import { TradableUserRow, TradableUserRowSkeleton } from './TradableUserRow';

interface TradeRequestUserSelectProps {
  list: PagedList;
  itemId: string;
  tradableUsers?: TradableUsersConnectionFragment | null;
  onClose: () => void;
}

/** The fans who own a copy of the item that they can trade. */
export function TradeRequestUserSelect({ itemId, tradableUsers, list, onClose }: TradeRequestUserSelectProps) {
  const { t } = useTranslator('tradeRequestUserSelect');
  // Of four owners with 2, 0, 1 and 0 unprotected serials, two remain. Before the connection has
  // loaded, this is an empty array.
  const holders = tradableUsers?.edges.filter(({ node }) => countTradable(node) > 0) ?? [];

  return (
    <BaseLayout isFullScreen margin header={{ left: <IconButton.Back edge="start" onClick={onClose} />, title: t('title') }}>
      {(holders.length > 0 || list.loading || list.hasNextPage) && <Typography sx={{ py: 4 }}>{t('yourChoice')}</Typography>}
      <InfiniteList
        {...list}
        nodes={holders.map(({ node }) => <TradableUserRow key={node.id} itemId={itemId} userTrade={node} />)}
        componentProps={{ spacing: 0 }}
        emptyMessage={t('emptyMessage')}
        loadingComponent={
          <Stack>
            {[1, 2, 3, 4, 5].map((index) => (
              <TradableUserRowSkeleton key={index} />
            ))}
          </Stack>
        }
      />
    </BaseLayout>
  );
}
