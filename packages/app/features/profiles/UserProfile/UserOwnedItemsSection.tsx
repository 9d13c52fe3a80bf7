/*
 * Shows a fan's items as linked images in `TitledSectionList`, with a further link from the
 * heading to the full list. Both kinds of link are built from `userId` through the router's page
 * table. The placeholder and the empty message are passed as components.
 */
import { ItemImageArea, ItemImageAreaSkeleton } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { EmptySectionMessage } from '~/core/widgets/EmptySectionMessage';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import type { PortfolioItemsConnectionFragment } from '~/data/documents/fragments/PortfolioItemsConnection.generated';
import { useTranslator } from '~/locales/useTranslator';

interface UserOwnedItemsSectionProps {
  loading: boolean;
  /** Empty until it is known whose items these are. */
  userId: string;
  items?: PortfolioItemsConnectionFragment | null;
}

/**
 * While `userId` is empty, `listHref` is that empty string and no path to the list is generated.
 * An edge whose `item` is null renders nothing, though it still counts as an entry of `items`.
 */
export function UserOwnedItemsSection({ loading, userId, items }: UserOwnedItemsSectionProps) {
  const { t } = useTranslator('userProfile');
  const { routerPages, generatePath } = useRouter();
  return (
    <TitledSectionList
      loading={loading}
      loadingItemLength={6}
      title={t('ownedItems')}
      titleTypographyProps={{ variant: 'h5' }}
      listHref={userId && generatePath(routerPages.UserOwnedItems, { userId })}
      trans={t('toList')}
      items={items?.edges}
      renderItem={({ node: { item } }) =>
        item && (
          <ItemImageArea
            key={item.id}
            src={item.thumbnail?.front?.smallUri ?? undefined}
            alt={item.title}
            href={generatePath(routerPages.UserItemDetail, { userId, itemId: item.id })}
          />
        )
      }
      LoadingComponent={ItemImageAreaSkeleton}
      EmptyComponent={NoItem}
    />
  );
}

function NoItem() {
  const { t } = useTranslator('userProfile');
  return <EmptySectionMessage description={t('itemNotExist')} />;
}
