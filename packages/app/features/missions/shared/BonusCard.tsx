import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, type ButtonProps, ModalCard } from 'morvel-ui';
import type { ReactNode } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BonusTitleBanner } from './BonusTitleBanner';

interface BonusCardProps {
  open: boolean;
  /** Without it, only the button closes the card. */
  onClose?: () => void;
  width: number;
  title: string;
  children?: ReactNode;
  button: Pick<ButtonProps, 'children' | 'disabled' | 'loading'> & { onClick: () => unknown };
}

const backgroundUrl = new URL('images/bonus/loginbonus_bg_anime.png', EnvironmentConfig.commonStorageUrl).href;

/** The card on which a login bonus is given, or the reward for a step of missions. */
export function BonusCard({ open, onClose, width, title, children, button }: BonusCardProps) {
  return (
    <ModalCard open={open} onClose={onClose} aria-label={title} cardSx={{ width, overflow: 'hidden', textAlign: 'center' }}>
      <Stack
        spacing={4}
        sx={{
          alignItems: 'center',
          px: 4,
          pt: 5,
          pb: 5,
          bgcolor: 'black',
          color: 'white',
          background: `url(${backgroundUrl}) center / cover`,
          // The image is bright behind the text.
          '& p': { textShadow: '0 0 6px rgb(0 0 0 / 70%), 0 1px 2px rgb(0 0 0 / 50%)' },
        }}
      >
        <BonusTitleBanner title={title} />
        {children}
      </Stack>
      <Box sx={{ p: 5 }}>
        {/* Ignores the second tap of a double tap: it was meant for the button that was here before. */}
        <Button variant="contained" size="large" fullWidth {...button} onClick={({ detail }) => detail < 2 && button.onClick()} />
      </Box>
    </ModalCard>
  );
}

/** A reward, and how many of it. */
export const BonusReward = ({ icon, count }: { icon: ReactNode; count: string }) => (
  <Stack spacing={2} sx={{ alignItems: 'center' }}>
    {icon}
    <Typography
      variant="h4"
      component="span"
      color="inherit"
      sx={{ minWidth: 72, px: 4, py: 1, borderRadius: '14px', boxSizing: 'border-box', bgcolor: 'rgba(0, 0, 0, 0.6)' }}
    >
      {count}
    </Typography>
  </Stack>
);
