/*
 * Draws a mission's label as a small chip whose text and colours both follow from the label. A
 * missing label, or one without an entry in `labelStyles`, draws nothing. The caller's `sx` comes
 * last in the flattened list, so it can override the shared look and the label's colours.
 */
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { MissionLabel } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

interface MissionLabelBadgeProps {
  label: MissionLabel | null | undefined;
  sx?: SxProps<Theme>;
}

/** A mission's state: new, accomplished or expired. */
export function MissionLabelBadge({ label, sx = [] }: MissionLabelBadgeProps) {
  const { t } = useTranslator();
  const labelStyle = label && labelStyles[label];
  if (!labelStyle) return null;
  return (
    <Typography variant="subtitle2" component="span" sx={[chip, labelStyle, sx].flat()}>
      {t(label)}
    </Typography>
  );
}

const chip = { px: 3, lineHeight: '20px', borderRadius: '4px', textAlign: 'center' } as const;

/**
 * `new` comes after `chip` in the list, so its 10px corners replace the 4px ones.
 */
const labelStyles = {
  clear: { bgcolor: 'secondary.main', color: 'black' },
  expired: { bgcolor: 'grey.100', color: 'text.secondary' },
  new: { bgcolor: 'warning.main', color: 'white', borderRadius: '10px' },
};

/** Over the upper left edge of a card. */
export const onCardEdge = { position: 'absolute', bottom: 'calc(100% - 10px)', left: 20, zIndex: 1, width: 72, px: 0 } as const;
