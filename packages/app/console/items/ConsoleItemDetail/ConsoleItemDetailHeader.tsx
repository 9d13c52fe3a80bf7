/*
 * Shows an item's title, NFT mark, price and number of issues, or two skeleton lines while there
 * is no item.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { SkeletonText } from 'morvel-ui';
import { NftMark } from '~/features/items/shared/nft/NftMark';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleItem } from './useConsoleItemDetail';

export function ConsoleItemDetailHeader({ item }: { item?: ConsoleItem }) {
  const { t } = useTranslator('consoleItemDetail');
  if (!item) {
    return (
      <Stack sx={{ alignItems: 'center', width: '100%' }}>
        <SkeletonText variant="large" width="50%" />
        <SkeletonText variant="small" width="35%" />
      </Stack>
    );
  }

  // A null issuedNumber means no limit and shows as ∞. Because of ??, a number is shown as it is,
  // even 0. The labels also serve as React keys below, so they must differ from each other.
  const facts = [
    { label: t('price'), value: `￥${item.formattedPrice}` },
    { label: t('numberOfIssues'), value: item.issuedNumber ?? '∞' },
  ];
  // A flex child doesn't shrink below its content by default. With minWidth 0 and overflowWrap, a
  // long title without spaces breaks into lines instead of pushing the row past the screen's edge.
  return (
    <Stack spacing={2} sx={{ alignItems: 'center', boxSizing: 'border-box', maxWidth: '100%', px: 5 }}>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', maxWidth: '100%' }}>
        <NftMark item={item} />
        <Typography variant="h5" component="h1" sx={{ minWidth: 0, overflowWrap: 'anywhere', textAlign: 'center' }}>
          {item.title}
        </Typography>
      </Stack>
      <Stack direction="row" spacing={4}>
        {facts.map(({ label, value }) => (
          <Stack key={label} direction="row" spacing={2} sx={{ alignItems: 'center' }}>
            <Typography variant="overline" sx={{ color: 'text.hint' }}>
              {label}
            </Typography>
            <Typography variant="subtitle2" component="span">
              {value}
            </Typography>
          </Stack>
        ))}
      </Stack>
    </Stack>
  );
}
