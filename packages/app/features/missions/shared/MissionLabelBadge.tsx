import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { MissionLabel } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

interface MissionLabelBadgeProps {
  label: MissionLabel | null | undefined;
  sx?: SxProps<Theme>;
}

/** Whether a mission waits for the fan, is done or over. */
export function MissionLabelBadge({ label, sx = [] }: MissionLabelBadgeProps) {
  const { t } = useTranslator();
  const look = label && looks[label];
  if (!look) return null;
  return (
    <Typography variant="subtitle2" component="span" sx={[chip, look, sx].flat()}>
      {t(label)}
    </Typography>
  );
}

const chip = { px: 3, lineHeight: '20px', borderRadius: '4px', textAlign: 'center' } as const;

const looks = {
  clear: { bgcolor: 'secondary.main', color: 'black' },
  expired: { bgcolor: 'grey.100', color: 'text.secondary' },
  new: { bgcolor: 'warning.main', color: 'white', borderRadius: '10px' },
};

/** Over the upper left edge of a card. */
export const onCardEdge = { position: 'absolute', bottom: 'calc(100% - 10px)', left: 20, zIndex: 1, width: 72, px: 0 } as const;
