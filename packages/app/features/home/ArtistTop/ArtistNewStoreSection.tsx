/*
 * Searches an artist's store items, lists them in a strip and reports views and clicks to
 * analytics. One search feeds both sides: `items` is what the strip renders, while `latest` is
 * turned into the entries that each event carries. The hooks stand before the early returns, so
 * the report doesn't depend on whether the strip is rendered.
 */
import { memo, useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useRouter } from '~/core/router/useRouter';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { StoreItemCard } from '~/features/store/shared/StoreItemCard';
import { toStoreAnalyticsItem } from '~/features/store/shared/toStoreAnalyticsItem';
import { useStoreSearch } from '~/features/store/shared/useStoreSearch';
import { useTranslator } from '~/locales/useTranslator';
import { NewStoreSkeleton } from './NewStoreSkeleton';

/**
 * The view event sends these as they are. A click on a card replaces the id with one for the
 * artist: for `42` it is `artist_store_list_42`.
 */
const list = { item_list_id: 'artist_store_list', item_list_name: 'Artist Store Items' };

/** The artist's newest store items. Renders nothing while none is on sale. */
export const ArtistNewStoreSection = memo(function ArtistNewStoreSection({ artistId }: { artistId: string }) {
  const { t } = useTranslator('artistTop');
  const { routerPages, generatePath } = useRouter();
  const { analytics } = useAnalytics();
  const { items, latest, list: search } = useStoreSearch({ artistId });
  // Undefined until there is a `latest`.
  const entries = latest?.items.map((item) => toStoreAnalyticsItem(item, artistId, latest.number));

  // An empty result is reported, too.
  const report = useEffectEvent(() => analytics?.track('view_item_list', { ...list, items: entries }));
  // Depends on `latest` alone, so another render with the same object reports nothing. The effect
  // event still reads the current `entries` and `analytics` without having to list them here.
  useEffect(() => {
    if (latest) report();
  }, [latest]);

  // Checked before the length, or the section would be empty during the first load.
  if (search.loading) return <NewStoreSkeleton />;
  if (!items.length) return null;
  return (
    <TitledSectionList
      title={t('newStore')}
      spacing={4}
      listHref={generatePath(routerPages.ArtistStore, { artistId })}
      trans={t('toList')}
      transTypographyProps={{
        onClick: () =>
          analytics?.track('select_item', {
            item_list_id: `artist_store_list_related_${artistId}`,
            item_list_name: 'Artist Store Related Items',
            items: entries,
          }),
      }}
      items={items}
      renderItem={(item) => (
        <StoreItemCard
          key={item.id}
          artistId={artistId}
          item={item}
          size="small"
          onClick={() =>
            analytics?.track('select_item', { ...list, item_list_id: `${list.item_list_id}_${artistId}`, items: entries })
          }
        />
      )}
    />
  );
});
