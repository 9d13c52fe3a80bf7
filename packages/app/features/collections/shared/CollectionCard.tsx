import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import CardActionArea from '@mui/material/CardActionArea';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import { CountProgressBar } from '~/core/widgets/CountProgressBar';
import type { UserCollectionBoxFragment } from '~/data/documents/fragments/UserCollectionBox.generated';
import type { CollectionBoxFragment } from './CollectionBox.generated';

/** The colour behind the title: dark in every theme, since most images are, too. */
const titleBackground = '#121212';

interface CollectionCardProps {
  collection: CollectionBoxFragment | UserCollectionBoxFragment;
  /** Whose progress the detail shows; without it, the viewer's. */
  userId?: string;
  fullWidth?: boolean;
  sx?: SxProps<Theme>;
  onClick?: () => void;
}

/** Separates the collection from a fan's progress in it, which the two kinds of records nest differently. */
function separateProgress(given: CollectionBoxFragment | UserCollectionBoxFragment) {
  return 'title' in given
    ? { collection: given, progress: given.userCollection }
    : { collection: given.collection, progress: given };
}

export function CollectionCard({ collection: given, userId, fullWidth, sx = [], onClick }: CollectionCardProps) {
  const { routerPages, generatePath } = useRouter();
  const { collection, progress } = separateProgress(given);
  const collectionId = collection?.id ?? '';
  const picture = collection?.thumbnail?.uri;
  const href = userId
    ? generatePath(routerPages.UserCollectionDetail, { collectionId, userId })
    : generatePath(routerPages.CollectionDetail, { collectionId });

  return (
    <Card
      sx={[
        {
          width: fullWidth ? '100%' : 315,
          height: 190,
          flexShrink: 0,
          background: picture ? `url(${JSON.stringify(picture)}) center / cover` : undefined,
        },
        sx,
      ].flat()}
    >
      <CardActionArea href={href} onClick={onClick} sx={{ display: 'flex', alignItems: 'flex-end', height: '100%' }}>
        <Box
          sx={{
            ...styleMixins.backgroundImageWithGradient(null, 0, titleBackground),
            display: 'flex',
            flexDirection: 'column',
            justifyContent: 'flex-end',
            boxSizing: 'border-box',
            width: '100%',
            minHeight: 56,
            px: 4,
            pb: 2,
            // The gradient is still transparent where the title begins, and the image behind it may be of any colour.
            textShadow: `0 0 3px ${titleBackground}, 0 0 6px ${titleBackground}, 0 0 12px ${titleBackground}`,
            '&& *': { color: 'white' },
          }}
        >
          <Typography variant="subtitle1" sx={styleMixins.lineCamp(1)}>
            {collection?.title}
          </Typography>
          {progress && <CountProgressBar itemCount={progress.totalOwnedItemCount ?? 0} totalCount={collection?.itemCount ?? 1} />}
        </Box>
      </CardActionArea>
    </Card>
  );
}
