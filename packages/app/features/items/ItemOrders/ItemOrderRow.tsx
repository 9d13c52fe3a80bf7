/*
 * Draws one order as a card with the item's title, the order's date and a small image that links
 * to the owned item's page. An order may come without its item; the card then still shows the
 * date, but has no title and no link.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { ItemImageArea } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import type { ItemOrderRowFragment } from './ItemOrders.generated';

/**
 * The prop named `item` is the order; the inner `item` is what was ordered.
 */
export function ItemOrderRow({ item: { item, formattedCreatedAt } }: { item: ItemOrderRowFragment }) {
  const { routerPages, generatePath } = useRouter();
  return (
    <Card sx={{ mt: 1, borderRadius: 1 }}>
      <Stack direction="row" spacing={4} sx={{ alignItems: 'center', p: 5 }}>
        <Stack sx={{ flex: 1, minWidth: 0 }}>
          <Typography variant="subtitle1" sx={{ overflowWrap: 'anywhere' }}>
            {item?.title}
          </Typography>
          <Typography variant="body2" sx={{ color: 'text.secondary' }}>
            {formattedCreatedAt}
          </Typography>
        </Stack>
        <ItemImageArea
          size="small"
          src={item?.thumbnail?.front?.smallUri ?? ''}
          alt={item?.title}
          href={item ? generatePath(routerPages.OwnedItemDetail, { itemId: item.id }) : undefined}
        />
      </Stack>
    </Card>
  );
}
