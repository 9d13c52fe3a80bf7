/*
 * Renders a gacha as a card with its picture on the left and its texts on the right, and a
 * placeholder of like shape. The card is a single link, whose target depends on whether an artist
 * is given. The check-in chip and the end date appear only if the gacha has data for them.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { CheckInChip } from '~/core/maps/CheckInChip';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import type { GachaBoxFragment } from '~/data/documents/fragments/GachaBox.generated';
import { useTranslator } from '~/locales/useTranslator';

interface GachaCardProps {
  gacha: GachaBoxFragment;
  /**
   * With an artist the card leads to the gacha's page under that artist; null, `undefined` or an
   * empty string leads to the general one.
   */
  artistId?: string | null;
  /**
   * Stretches the card to its container and gives the picture 40.6% of it. Otherwise the card is
   * 315 pixels wide and the picture 136.
   */
  fullWidth?: boolean;
}

/** A gacha in a list; the whole card leads to it. */
export function GachaCard({ gacha, artistId, fullWidth = false }: GachaCardProps) {
  const { t } = useTranslator('globalHome');
  const { routerPages, generatePath } = useRouter();
  const { id: gachaId, name, thumbnail, formattedEndAt, gpsData } = gacha;
  const href = artistId
    ? generatePath(routerPages.ArtistGachaDetail, { gachaId, artistId })
    : generatePath(routerPages.GachaDetail, { gachaId });

  // Without a thumbnail the picture becomes a grey `div` of the same 4:3 shape, so the texts keep
  // their place.
  return (
    <ButtonBase
      href={href}
      sx={{
        display: 'grid',
        gridTemplateColumns: `${fullWidth ? '40.6%' : '136px'} minmax(0, 1fr)`,
        gap: 4,
        width: fullWidth ? '100%' : 315,
        borderRadius: 2,
        textAlign: 'left',
      }}
    >
      <Box
        component={thumbnail ? 'img' : 'div'}
        src={thumbnail?.smallUri ?? undefined}
        alt={name}
        loading="lazy"
        sx={{ display: 'block', width: '100%', aspectRatio: '4 / 3', objectFit: 'cover', borderRadius: 2, bgcolor: 'grey.100' }}
      />
      <Stack spacing={1} sx={{ alignItems: 'flex-start', justifyContent: 'center' }}>
        {gpsData && <CheckInChip />}
        <Typography variant="h5" component="h2" sx={{ color: 'text.primary', ...styleMixins.lineCamp(2) }}>
          {name}
        </Typography>
        {formattedEndAt && (
          <Typography variant="caption" sx={{ color: 'text.hint' }}>
            {t('until', { string: formattedEndAt })}
          </Typography>
        )}
      </Stack>
    </ButtonBase>
  );
}

/**
 * Mirrors the card without `fullWidth`: a picture 136 wide at 4:3 is 102 high. It may not shrink,
 * so a narrow container takes the space from the text lines.
 */
export const GachaCardSkeleton = () => (
  <Stack direction="row" spacing={4}>
    <Skeleton variant="rectangular" width={136} height={102} sx={{ flexShrink: 0 }} />
    <Stack sx={{ flex: '1 1 163px', justifyContent: 'center' }}>
      <Skeleton sx={{ typography: 'h5' }} />
      <Skeleton width="60%" sx={{ typography: 'caption' }} />
    </Stack>
  </Stack>
);
