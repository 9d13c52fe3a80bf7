/*
 * Small labels to lay over the video. StageChip sets the look and takes icon, hidden label and
 * colours, and the other chips fill it with a fixed word, a count or a translated text.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import type { ReactNode } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';

interface StageChipProps {
  icon?: ReactNode;
  /** What a number counts, for screen readers. */
  label?: string;
  /**
   * Goes through `sx`, so it may be a path in the theme's palette, such as `like.tap`, or a CSS
   * colour like the default.
   */
  bgcolor?: string;
  color?: string;
  children: ReactNode;
}

/** A word or a number over the video. */
export const StageChip = ({ icon, label, bgcolor = 'rgb(0 0 0 / 50%)', color = 'white', children }: StageChipProps) => (
  <Typography variant="subtitle2" component="span" sx={{ ...chip, bgcolor, color }}>
    {icon}
    {label && (
      <Box component="span" sx={styleMixins.visuallyHidden()}>
        {label}
      </Box>
    )}
    <span>{children}</span>
  </Typography>
);

/**
 * Digits of equal width keep a chip from jittering while its number changes, say from 111 to 118.
 * Icons get their size here, so callers needn't set one.
 */
const chip = {
  display: 'inline-flex',
  alignItems: 'center',
  gap: 1,
  height: 24,
  px: 2,
  borderRadius: 1,
  fontVariantNumeric: 'tabular-nums',
  whiteSpace: 'nowrap',
  '& svg': { fontSize: 16 },
} as const;

export const LiveChip = () => <StageChip bgcolor="like.tap">LIVE</StageChip>;

/**
 * Sighted users know the number by its icon, screen readers by the label.
 */
export function AudienceCountChip({ number }: { number: number }) {
  const { t } = useTranslator('consoleLiveFinish');
  return (
    <StageChip icon={<Icons.Display color="inherit" />} label={t('totalView')}>
      {number}
    </StageChip>
  );
}

export function LikeCountChip({ number }: { number: number }) {
  const { t } = useTranslator('consoleLiveFinish');
  return (
    <StageChip icon={<Icons.Like color="inherit" />} label={t('totalLike')}>
      {number}
    </StageChip>
  );
}

export function MembersOnlyChip() {
  const { t } = useTranslator('consoleLiveDetail');
  return <StageChip icon={<Icons.MembersOnly color="inherit" />}>{t('memberOnly')}</StageChip>;
}
