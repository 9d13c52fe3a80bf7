/*
 * Shows one item of the console's list with its status, title, supply and price, and links the
 * card to the item's detail page. The operations on the item pass through unchanged to the menu,
 * which is where they are called.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { EmphasizedNumber, ItemImageArea } from 'morvel-ui';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ItemStatusChips } from '../shared/ItemStatusChips';
import type { ItemOperations } from '../shared/useItemOperations';
import { ConsoleItemMenu } from './ConsoleItemMenu';

export interface ConsoleItemCardProps extends ItemOperations {
  item: ItemSelectBoxFragment;
}

/**
 * memo skips a render when the props are the same as before. That works only while the item and
 * each single operation keep their identity from one render of the list to the next.
 */
export const ConsoleItemCard = memo(function ConsoleItemCard({ item, ...operations }: ConsoleItemCardProps) {
  const { t } = useTranslator('consoleItems');
  const { routerPages, generatePath } = useRouter();
  // Without an issued number the supply is shown as ∞. A 0 stays 0, since `??` replaces just null
  // and undefined.
  const { id, title, thumbnail, issuedNumber, formattedPrice } = item;

  // The content takes no pointer events, so a click on it reaches the link below. The menu's box
  // turns them on again and is raised by its zIndex, or its button couldn't be pressed.
  return (
    <Card sx={{ position: 'relative', borderRadius: 1 }}>
      {/* The link lies below the card's content, so that the menu's button is not inside it. */}
      <ButtonBase
        href={generatePath(routerPages.ConsoleItemDetail, { itemId: id })}
        aria-label={title}
        sx={styleMixins.fillCard()}
      />
      <Stack direction="row" spacing={4} sx={{ p: 4, pointerEvents: 'none' }}>
        <ItemImageArea size="small" src={thumbnail?.front?.smallUri ?? ''} alt="" />
        <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
          <ItemStatusChips {...item} />
          <Typography variant="subtitle1" component="h2" sx={styleMixins.lineCamp(2)}>
            {title}
          </Typography>
          <Typography variant="caption" sx={{ color: 'text.secondary' }}>
            {t('issuedNumber', { issuedNumber: issuedNumber ?? '∞' })}
          </Typography>
          <EmphasizedNumber fontSize={18}>{t('price', { price: formattedPrice })}</EmphasizedNumber>
        </Stack>
        <Box sx={{ zIndex: 1, pointerEvents: 'auto' }}>
          <ConsoleItemMenu item={item} {...operations} />
        </Box>
      </Stack>
    </Card>
  );
});
