import Box, { type BoxProps } from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useRouter } from '../router/useRouter';

export interface AppHeaderProps extends Omit<BoxProps, 'title' | 'left' | 'right' | 'color'> {
  /** Shows the back button. */
  back?: boolean;
  /** Where the back button leads when the application was opened on this very screen. */
  defaultBackPage?: string;
  /** A "modal" has a cross in place of the arrow. */
  type?: 'modal' | (string & {});
  left?: ReactNode;
  title?: ReactNode;
  leftTitle?: boolean;
  /** Colour of the bar. The icons and title on it are white. */
  color?: string;
  right?: ReactNode;
}

export function AppHeader({
  back = false,
  defaultBackPage,
  type,
  left,
  title,
  leftTitle,
  color,
  right,
  sx = [],
  ...bar
}: AppHeaderProps) {
  const { router } = useRouter();
  const BackButton = type === 'modal' ? IconButton.Close : IconButton.Back;
  const contentColor = color && 'white';
  // A title stays in the middle of the bar as long as it fits there; a long one gets all the room that is left.
  const middle = typeof title === 'string' && !leftTitle ? 'max-content' : '6fr';

  return (
    <Box
      component="header"
      {...bar}
      sx={[
        barStyle,
        {
          bgcolor: color ?? 'background.default',
          color: contentColor ?? 'text.primary',
          gridTemplateColumns: columnsAround(middle),
        },
        sx,
      ].flat()}
    >
      <Box sx={{ display: 'flex', alignItems: 'center' }}>
        {back && <BackButton edge="start" color={contentColor} onClick={() => router.goBack(defaultBackPage)} />}
        {left}
      </Box>
      {typeof title === 'string' ? (
        <Typography variant="h5" component="h1" noWrap color="inherit" sx={{ textAlign: leftTitle ? 'left' : 'center' }}>
          {title}
        </Typography>
      ) : (
        <Box sx={{ minWidth: 0 }}>{title}</Box>
      )}
      <Box sx={{ display: 'flex', alignItems: 'center', justifyContent: 'flex-end' }}>{right}</Box>
    </Box>
  );
}

/** The buttons at the sides take their room from the title, and never cover it. */
const columnsAround = (middle: string) => `minmax(max-content, 1fr) minmax(0, ${middle}) minmax(max-content, 1fr)`;

const barStyle = {
  display: 'grid',
  columnGap: 2,
  alignItems: 'center',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 600,
  minHeight: 56,
  mx: 'auto',
  px: 5,
} as const;
