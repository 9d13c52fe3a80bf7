/*
 * Lays out a gacha's items under a short description and a bar with two column captions.
 * useGachaItemList supplies the data, and the template turns it into rows for InfiniteList, along
 * with placeholders for loading and a retry that is offered only after a failure. The roll
 * algorithm belongs to the gacha rather than to an item, so it is handed to each row, which uses
 * it to choose between copies and share.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { refetchFailedQueries } from '~/data/client/useGraphqlClient';
import { useTranslator } from '~/locales/useTranslator';
import { GachaItemRow, rowStyle } from './GachaItemRow';
import { useGachaItemList } from './useGachaItemList';

/** The items that a gacha can give, each with its share of the draws or its number of copies. */
export function GachaItemListTemplate({ state }: ViewProps<typeof useGachaItemList>) {
  const { t } = useTranslator('gachaItemList');
  return (
    <PageFrame page="GachaDetail" header={{ title: t('title') }}>
      <Typography variant="body2" sx={{ px: 5, py: 4 }}>
        {t('desc')}
      </Typography>
      <Stack direction="row" sx={{ justifyContent: 'space-between', mb: 3, px: 5, py: 2, bgcolor: 'grey.50' }}>
        <Typography variant="subtitle2">{t('itemName')}</Typography>
        <Typography variant="subtitle2">{t('provided')}</Typography>
      </Stack>
      <InfiniteList
        nodes={state.items?.map((node, index) => (
          <GachaItemRow key={node.item?.id ?? index} node={node} rollAlgorithm={state.rollAlgorithm} />
        ))}
        loading={state.loading}
        loadingComponent={<Placeholders />}
        onRetry={state.failed ? refetchFailedQueries : undefined}
      />
    </PageFrame>
  );
}

/**
 * Shares rowStyle with the real rows and repeats their picture size of 48 by 76, so that the list
 * moves little when the items replace it. A change to the picture in GachaItemRow belongs here
 * too.
 */
const Placeholders = () => (
  <Stack spacing={4}>
    {Array.from({ length: 6 }, (_, index) => (
      <Box key={index} sx={rowStyle}>
        <Skeleton variant="rectangular" width={48} height={76} />
        <Skeleton width="50%" />
        <Skeleton width={40} sx={{ ml: 'auto' }} />
      </Box>
    ))}
  </Stack>
);

export const GachaItemListContainer = createContainer(useGachaItemList, GachaItemListTemplate);
