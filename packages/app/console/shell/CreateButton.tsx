import Fab, { type FabProps } from '@mui/material/Fab';
import { Icons } from 'morvel-ui';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import { useTranslator } from '~/locales/useTranslator';

interface CreateButtonProps extends Pick<FabProps, 'onClick' | 'disabled' | 'aria-haspopup'> {
  href?: string;
}

/**
 * Floats above a list, at its lower right. Comes before the list in the DOM, since the keyboard may never reach the end of the
 * list, and needs `createButtonSpace` below the last row.
 */
export function CreateButton(props: CreateButtonProps) {
  const { t } = useTranslator('iconButton');
  return (
    <Fab color="primary" aria-label={t('ThinPlus')} {...props} sx={floating}>
      <Icons.ThinPlus color="inherit" />
    </Fab>
  );
}

export const createButtonSpace = 96;

const floating = {
  position: 'fixed',
  color: 'white',
  // The column is at most 600 wide, in the middle of the window.
  right: 'max(20px, 50% - 280px)',
  bottom: `calc(20px + ${safeAreaStyles.safeAreaBottom})`,
} as const;
