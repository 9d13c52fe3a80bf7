/*
 * Shows the fan's own tradable items as a grid of images and hands the id of the tapped one to the
 * wizard. The items and the paging state come from the caller, and InfiniteList draws them along
 * with the skeleton and the empty message. When there is nothing to offer, the headings disappear,
 * an explanation is shown and the event is tracked.
 */
import Alert from '@mui/material/Alert';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { balancedText, ItemImageArea } from 'morvel-ui';
import { useEffect } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { ItemGridSkeleton, itemGrid } from '~/features/items/shared/itemGrid';
import { useTranslator } from '~/locales/useTranslator';
import type { UserTradableUserItemsConnectionFragment } from './SerialNumberSelect.generated';
import { TradeRequestFrame } from './TradeRequestFrame';

export interface TradeRequestProvidableItemSelectProps {
  /**
   * Null or undefined while there is no page yet. The list then gets undefined nodes rather than
   * an empty array, which keeps loading apart from empty.
   */
  page: UserTradableUserItemsConnectionFragment | null | undefined;
  list: PagedList;
  /**
   * Gets the id of the item itself, or the id of the list's node if that node has no item.
   */
  onProvidableItemSelect: (itemId: string) => void;
  onClose: () => void;
}

/** The step in which the fan chooses one of their own items to offer. */
export function TradeRequestProvidableItemSelect(props: TradeRequestProvidableItemSelectProps) {
  const { page, list, onProvidableItemSelect, onClose } = props;
  const { t } = useTranslator('tradeRequestProvidableItemSelect');
  // True only for a page that has arrived without edges and has no successor. With no page, the
  // comparison is undefined === 0, which is false, so loading doesn't count as empty. Nor do 0
  // edges while hasNextPage is true, since items may still follow.
  const isEmpty = page?.edges.length === 0 && !list.hasNextPage;
  useTrackEmptiness(isEmpty);

  return (
    <TradeRequestFrame title={t('title')} onClose={onClose}>
      {!isEmpty && (
        <>
          <Typography sx={{ py: 4 }}>{t('selectTheItem')}</Typography>
          <Typography variant="h6" component="h2" sx={{ pb: 3 }}>
            {t('itemsTradeable')}
          </Typography>
        </>
      )}
      <InfiniteList
        {...list}
        nodes={page?.edges.map(({ node: { id, item } }) => (
          <ItemImageArea
            key={id}
            fullWidth
            src={item?.thumbnail?.front?.smallUri ?? ''}
            alt={item?.title ?? ''}
            onClick={() => onProvidableItemSelect(item?.id ?? id)}
          />
        ))}
        component={Box}
        componentProps={itemGrid}
        loadingComponent={<ItemGridSkeleton count={9} />}
        emptyMessage={
          <>
            <Typography sx={{ my: 6, textAlign: 'center', ...balancedText }}>{t('emptyMessage')}</Typography>
            <Alert severity="info" icon={false}>
              {t('explanationMessage')}
            </Alert>
          </>
        }
      />
    </TradeRequestFrame>
  );
}

/**
 * The effect depends on three values, so rendering again with the same ones tracks nothing more.
 * The condition is inside the effect because the hook itself has to be called on every render.
 */
function useTrackEmptiness(isEmpty: boolean) {
  // Read from the route, as an empty list has no item that could supply an id.
  const { itemId } = useRouter().router.query;
  const { analytics } = useAnalytics();
  useEffect(() => {
    const { applicationKey } = EnvironmentConfig;
    if (isEmpty) analytics?.track('impression_noData', { applicationKey, itemId, name: 'providableItems' });
  }, [isEmpty, itemId, analytics]);
}
