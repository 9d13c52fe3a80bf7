/*
 * Draws one order: the item's image and title, the amount, the copies that remain, and the user's
 * picture beside the time of the order. The item and the user may both be missing, and the card
 * then leaves their places empty or falls back to a default.
 */
import Avatar from '@mui/material/Avatar';
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { EmphasizedNumber, ItemImageArea, PointDisplay } from 'morvel-ui';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';
import type { OrderedItemBoxFragment } from './ConsoleItemOrders.generated';

/** Fewer remaining copies than this are shown in red. */
const few = 10;

export function ItemOrderCard({ order }: { order: OrderedItemBoxFragment }) {
  const { t } = useTranslator('consoleItemOrders');
  // The type of prepaidPoint decides how the amount is shown. A 0 is still a number and appears as
  // 0 points; without a number the price is shown in yen.
  const { item, price, prepaidPoint, user, formattedCreatedAt } = order;
  // An item without an issued number, or a missing item, counts as 0, and the line with the
  // remaining copies is then left out.
  const issued = item?.issuedNumber ?? 0;
  // With 50 issued and 41 purchased, 9 remain, and 9/50 is shown in red. At exactly 10 the colour
  // stays normal.
  const remaining = issued - (item?.purchasedNumber ?? 0);

  return (
    <Card sx={{ p: 4, borderRadius: 1 }}>
      <Stack direction="row" spacing={4}>
        <ItemImageArea size="small" src={item?.thumbnail?.front?.smallUri ?? ''} alt="" />
        <Stack spacing={2} sx={{ flex: 1, minWidth: 0 }}>
          <Typography variant="subtitle1" component="h2" sx={styleMixins.lineCamp(2)}>
            {item?.title}
          </Typography>
          {typeof prepaidPoint === 'number' ? (
            <PointDisplay point={prepaidPoint} />
          ) : (
            <EmphasizedNumber variant="h4">¥ {price}</EmphasizedNumber>
          )}
          {issued > 0 && (
            <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
              <Typography variant="caption" sx={{ color: 'text.secondary' }}>
                {t('remaining')}
              </Typography>
              <Typography variant="subtitle2" component="span" sx={{ color: remaining < few ? 'error.main' : 'text.primary' }}>
                {`${remaining}/${issued}`}
              </Typography>
            </Stack>
          )}
        </Stack>
      </Stack>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', pt: 4 }}>
        <Avatar src={user?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
        <Typography variant="caption" sx={{ color: 'text.secondary' }}>
          {formattedCreatedAt}
        </Typography>
      </Stack>
    </Card>
  );
}
