/*
 * Draws the picture of a mission's reward: the gacha ticket with its count if there is one,
 * otherwise the item.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { GachaTicketThumbnail, ItemImageArea } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { RewardCount } from '../shared/RewardCount';
import type { AccomplishedMission } from './useMissionAccomplished';

export function MissionRewardImage({ reward }: Pick<AccomplishedMission, 'reward'>) {
  const { t } = useTranslator('missionAccomplished');
  if (reward?.gachaTicket) {
    const { count, gachaTicket } = reward.gachaTicket;
    // Without a picture, a caption fills the same 108px box, so the count below it stays in place.
    const picture = gachaTicket?.thumbnails?.reward?.smallUri;
    return (
      <Stack spacing={3} sx={{ alignItems: 'center' }}>
        <Box sx={{ width: 108, height: 108 }}>
          {picture ? (
            <GachaTicketThumbnail src={picture} />
          ) : (
            <Typography variant="caption" component="p" sx={missingPicture}>
              {t('gachaTicketImage')}
            </Typography>
          )}
        </Box>
        <RewardCount sign="x" count={count} />
      </Stack>
    );
  }
  const item = reward?.item?.item;
  // Both square thumbnail types use the square frame. Other types, and a missing item, get the
  // ordinary large one.
  const isSquare = item?.thumbnailType === 'square' || item?.thumbnailType === 'square_template';
  return <ItemImageArea size={isSquare ? 'large-square' : 'large'} src={item?.thumbnail?.front?.smallUri ?? undefined} alt="" />;
}

/**
 * The full height makes the grey area fill the box around it, and the grid centres the caption
 * inside.
 */
const missingPicture = {
  display: 'grid',
  placeItems: 'center',
  height: '100%',
  borderRadius: 2,
  bgcolor: 'grey.100',
  color: 'text.secondary',
} as const;
