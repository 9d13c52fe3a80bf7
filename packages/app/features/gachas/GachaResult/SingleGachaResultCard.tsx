/*
 * Shows the result of a draw that gave one card: the picture, which opens the item when pressed,
 * then the rarity icon, title and voice button if the item has them, and the given actions below.
 * It has no reveal steps or timers of its own; it just fades in.
 */
import ButtonBase from '@mui/material/ButtonBase';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Fade, Image } from 'morvel-ui';
import type { ReactNode } from 'react';
import { SoundButton } from '~/core/media/SoundButton';
import { isSuperRare, type ResultCard } from '../shared/resultCards';
import { rareGlow } from './lights';

interface SingleGachaResultCardProps {
  rewardItem: ResultCard;
  onSelectUserItem: () => void;
  actions: ReactNode;
}

export function SingleGachaResultCard({ rewardItem, onSelectUserItem, actions }: SingleGachaResultCardProps) {
  // May be undefined; each use below allows for that, so the picture then has no source and the
  // icon and voice button are left out.
  const item = rewardItem.userItem?.item;
  // The medium picture is preferred, then the small one. The box is 280 by 280 for square
  // thumbnails and 175 by 280 otherwise.
  const front = item?.thumbnail?.front;
  const voice = item?.avatarResources?.voiceResource;
  return (
    <Fade in id="single-result" sx={{ display: 'flex', flexDirection: 'column' }}>
      <Stack spacing={4} sx={{ flexGrow: 1, maxHeight: 724, alignItems: 'center', justifyContent: 'center', py: 5 }}>
        <ButtonBase aria-label={item?.title ?? undefined} onClick={onSelectUserItem} sx={{ borderRadius: 1 }}>
          <Image
            src={front?.mediumUri ?? front?.smallUri ?? undefined}
            width={item?.thumbnailType === 'square' ? 280 : 175}
            height={280}
            style={{ objectFit: 'contain', borderRadius: 4, boxShadow: isSuperRare(rewardItem) ? rareGlow(20) : undefined }}
          />
        </ButtonBase>
        {item?.rarityIconImage?.smallUri && (
          <Image src={item.rarityIconImage.smallUri} alt={item.rarity?.name ?? ''} height={20} />
        )}
        <Typography variant="h5" component="p" sx={{ px: 5, textAlign: 'center' }}>
          {item?.title}
        </Typography>
        {voice && <SoundButton resource={voice} bgcolor="primary.main" color="white" />}
      </Stack>
      {actions}
    </Fade>
  );
}
