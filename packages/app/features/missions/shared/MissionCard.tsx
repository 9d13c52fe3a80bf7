/*
 * Renders one mission of a list as a card that links to its detail page, with a label badge,
 * texts, type, check-in chip and a picture of the reward. The data comes entirely from the mission
 * fragment; the remaining props change only layout, the artist's name and what else a tap does.
 * The skeleton uses the same card style, so it can stand in the same list.
 */
import Card from '@mui/material/Card';
import CardActionArea from '@mui/material/CardActionArea';
import Chip from '@mui/material/Chip';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { ItemImageArea } from 'morvel-ui';
import { memo } from 'react';
import { CheckInChip } from '~/core/maps/CheckInChip';
import { useRouter } from '~/core/router/useRouter';
import { cardStyle } from '~/core/widgets/cardStyle';
import type { MissionBoxFragment } from '~/data/documents/fragments/MissionBox.generated';
import { MissionLabelBadge, onCardEdge } from './MissionLabelBadge';

/**
 * `memo` compares these props shallowly. A caller that passes a new `onClick` function or `sx`
 * object with every render makes the card render again each time.
 */
interface MissionCardProps {
  mission: MissionBoxFragment;
  fullWidth?: boolean;
  withArtistName?: boolean;
  /** Runs with the tap that leads to the mission. */
  onClick?: () => void;
  sx?: SxProps<Theme>;
}

/** A mission in a list; the whole card leads to it. Memoized for long lists: rendered again only when it changes. */
export const MissionCard = memo(function MissionCard(props: MissionCardProps) {
  // `sx` may be a single style or an array. The empty default lets `flat()` below treat both
  // alike: an array of two styles ends up as two entries after the card's own, where later ones
  // win.
  const { mission, fullWidth = false, withArtistName = false, onClick, sx = [] } = props;
  const { routerPages, generatePath } = useRouter();
  const { id, title, description, type, label, gpsData, artist, reward } = mission;
  // The item's picture comes first; the ticket's is used only if the item has none. With neither,
  // the image area gets no source.
  const picture = reward?.item?.item?.thumbnail?.front ?? reward?.gachaTicket?.gachaTicket?.thumbnails?.reward;

  // The badge is placed outside the action area, directly in the card. In the text column,
  // `minWidth: 0` is needed for `noWrap` to shorten long titles; without it the text would push
  // the picture aside.
  return (
    <Card elevation={0} sx={[cardStyle(fullWidth), sx].flat()}>
      <MissionLabelBadge label={label} sx={onCardEdge} />
      <CardActionArea
        href={generatePath(routerPages.MissionDetail, { missionId: id })}
        onClick={onClick}
        sx={{ display: 'flex', gap: 4, p: 4, borderRadius: 'inherit' }}
      >
        <Stack spacing={2} sx={{ flex: 1, minWidth: 0 }}>
          <Typography variant="h5" component="h3" noWrap>
            {title}
          </Typography>
          <Typography variant="caption" component="p" noWrap sx={{ color: 'text.secondary' }}>
            {description}
          </Typography>
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
            <Chip size="small" label={type} />
            {gpsData && <CheckInChip />}
          </Stack>
          {withArtistName && (
            <Typography variant="caption" component="p" noWrap sx={{ textAlign: 'right' }}>
              {artist?.displayName}
            </Typography>
          )}
        </Stack>
        <ItemImageArea size="x-small" src={picture?.smallUri ?? undefined} alt="" />
      </CardActionArea>
    </Card>
  );
});

/**
 * Takes the same `fullWidth` as the card, and repeats its gap and padding, so that the list keeps
 * its layout when the missions arrive.
 */
export const MissionCardSkeleton = ({ fullWidth = false }: { fullWidth?: boolean }) => (
  <Card elevation={0} sx={[cardStyle(fullWidth), { display: 'flex', gap: 4, p: 4 }]}>
    <Stack spacing={2} sx={{ flex: 1 }}>
      <Skeleton width="50%" sx={{ typography: 'h5' }} />
      <Skeleton sx={{ typography: 'caption' }} />
    </Stack>
    <Skeleton variant="rectangular" width={48} height={76} />
  </Card>
);
