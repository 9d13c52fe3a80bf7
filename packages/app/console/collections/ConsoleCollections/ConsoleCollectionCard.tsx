/*
 * Shows one collection as a link to its detail page: picture, publish status, title, creation date
 * and number of items. The NFT badge needs both the module to be switched on and the collection to
 * have NFT settings.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { memo } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionPublishStatus } from '../shared/CollectionPublishStatus';
import type { CollectionsSelectBoxFragment } from '../shared/CollectionsSelectBox.generated';

/**
 * The memo pays off when further pages are added to the list: a card whose collection object
 * stayed the same is not rendered again for its parent's sake.
 */
export const ConsoleCollectionCard = memo(function ConsoleCollectionCard(props: { collection: CollectionsSelectBoxFragment }) {
  // What is not named here ends up in times and goes to CollectionPublishStatus as props, so a
  // field added to the fragment goes there too unless it is taken out here.
  const { id, title, thumbnail, nft, formattedCreatedAt, itemCount, ...times } = props.collection;
  const { t } = useTranslator('consoleCollections');
  const { routerPages, generatePath } = useRouter();

  return (
    <ButtonBase href={generatePath(routerPages.ConsoleCollectionDetail, { collectionId: id })} sx={card}>
      <Box sx={{ position: 'relative', flexShrink: 0, width: 120 }}>
        {thumbnail?.uri && <img src={thumbnail.uri} alt="" loading="lazy" decoding="async" style={picture} />}
        {EnvironmentConfig.modules.nft && nft && (
          <Icons.Nft filledColor titleAccess="NFT" sx={{ position: 'absolute', right: 4, bottom: 4 }} />
        )}
      </Box>
      <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
        <CollectionPublishStatus {...times} isNarrow />
        <Typography variant="h6" component="h2" sx={styleMixins.lineCamp(1)}>
          {title}
        </Typography>
        <Typography variant="body2" sx={{ color: 'text.secondary' }}>
          {t('createdAt', { createdAt: formattedCreatedAt })}
        </Typography>
        <Typography variant="body2" sx={{ color: 'text.secondary' }}>
          {t('numberRegisteredItems', { itemCount: itemCount ?? 0 })}
        </Typography>
      </Stack>
    </ButtonBase>
  );
});

/**
 * Stretching is what gives the picture's box its height: everything in it is positioned
 * absolutely, so it has none of its own and takes that of the text beside it.
 */
const card = { display: 'flex', gap: 3, alignItems: 'stretch', width: '100%', textAlign: 'left' } as const;

/**
 * Fills the box and crops the image to fit it, without distortion.
 */
const picture = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
  borderRadius: 2,
} as const;
