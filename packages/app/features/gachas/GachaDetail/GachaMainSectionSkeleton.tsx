/*
 * Mirrors the main section with the sizes of its real parts: the imported carouselHeight, 56 px
 * for the info bar and 72 px for the draw buttons. The last two are repeated here by hand, so a
 * change there has to be made here too.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { carouselHeight } from './GachaCarousel';

/** Reserves the space of image, dates and draw buttons, so that nothing jumps when they load. */
export function GachaMainSectionSkeleton() {
  // The labels need no loaded data, so the two disabled buttons already have their final text and
  // width.
  const { t } = useTranslator('gachaDetail');
  return (
    <Box aria-busy>
      <Skeleton variant="rectangular" width="100%" sx={{ height: carouselHeight }} />
      <Stack direction="row" sx={{ alignItems: 'center', height: 56, px: 5 }}>
        <Skeleton width={120} />
        <Button variant="outlined" size="small" disabled sx={{ ml: 'auto', mr: 2 }}>
          {t('detail')}
        </Button>
        <Button variant="outlined" size="small" disabled>
          {t('emissionList')}
        </Button>
      </Stack>
      <Stack direction="row" spacing={3} sx={{ px: 5 }}>
        <Skeleton variant="rounded" height={72} sx={{ flex: 1, borderRadius: 9 }} />
        <Skeleton variant="rounded" height={72} sx={{ flex: 1, borderRadius: 9 }} />
      </Stack>
      <Skeleton width={80} sx={{ ml: 'auto', mr: 5, mt: 2 }} />
    </Box>
  );
}
