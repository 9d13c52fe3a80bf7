/*
 * Renders a full-width button row that sticks to the bottom edge of its scrolling container.
 * Whether the composer is open is the caller's state: the row announces it through aria-expanded
 * and reports taps through onClick.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Divider from '@mui/material/Divider';
import type { Theme } from '@mui/material/styles';
import type { Ref } from 'react';
import { useTranslator } from '~/locales/useTranslator';

interface SendMessageRowProps {
  avatarUri?: string | null;
  /** While the messages are loading. */
  disabled: boolean;
  /** Whether the composer is open. */
  open: boolean;
  onClick: () => void;
  ref: Ref<HTMLDivElement>;
}

/** Opens the composer and closes it. It stays in view, however long the thread is. */
export function SendMessageRow({ avatarUri, disabled, open, onClick, ref }: SendMessageRowProps) {
  const { t } = useTranslator('myTradeDetail');
  return (
    <Box ref={ref} sx={stickyBottom}>
      <ButtonBase disabled={disabled} aria-expanded={open} onClick={onClick} sx={row}>
        <Avatar src={avatarUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
        {t('sendMessage')}
      </ButtonBase>
      <Divider />
    </Box>
  );
}

const stickyBottom = {
  position: 'sticky',
  bottom: 0,
  zIndex: 1,
  bgcolor: 'background.default',
  // The shadow goes upwards (offset -8px, blur 12px) in the page's own background colour, so
  // messages that scroll beneath the row fade out rather than end at a hard edge. It is a function
  // because the colour has to be read from the theme.
  boxShadow: ({ palette }: Theme) => `0 -8px 12px ${palette.background.default}`,
} as const;

const row = {
  justifyContent: 'flex-start',
  gap: 3,
  width: '100%',
  px: 5,
  py: 4,
  typography: 'body1',
  color: 'text.hint',
} as const;
