/*
 * Holds the place of the item card while its data loads, with grey shapes for the image and texts.
 * The action buttons are real but disabled, so their icons and labels are there from the start.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { Icons, SkeletonText } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { ItemActionButton } from './ItemActionButton';
import type { HiddenItemActions } from './ItemDetailActions';

/**
 * Each name serves as translation key, React key and key into `hidden`, so it must match a field
 * of HiddenItemActions.
 */
const buttons = [
  ['expansion', Icons.Expansion],
  ['serial', Icons.Serial],
  ['trade', Icons.TradeRequest],
] as const;

interface ItemDetailCardSkeletonProps {
  /**
   * Leaves out the whole row of buttons, whatever `hidden` says.
   */
  hiddenSupplementLink?: boolean;
  hidden?: HiddenItemActions;
}

export function ItemDetailCardSkeleton({ hiddenSupplementLink, hidden }: ItemDetailCardSkeletonProps) {
  const { t } = useTranslator('userItemDetail');
  return (
    <Stack spacing={4}>
      <Stack spacing={2} sx={{ alignItems: 'center' }}>
        <Skeleton variant="rectangular" width={280} height={280} />
        <SkeletonText variant="large" width="25%" />
        <SkeletonText variant="medium" numberOfLine={3} lastWidth="75%" />
      </Stack>
      <SkeletonText variant="small" width="50%" numberOfLine={2} lastWidth="50%" />
      {!hiddenSupplementLink && (
        <Stack direction="row" spacing={2} sx={{ justifyContent: 'flex-end' }}>
          {buttons.map(([name, icon]) => !hidden?.[name] && <ItemActionButton key={name} disabled icon={icon} label={t(name)} />)}
        </Stack>
      )}
    </Stack>
  );
}
