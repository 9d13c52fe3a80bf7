import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import { useTranslator } from '~/locales/useTranslator';

interface ThreadCategoryChipProps {
  isOfficial?: boolean | null;
  /** One of the API's categories, or a text to show as it is. */
  category?: string | null;
  sx?: SxProps<Theme>;
}

/** A thread's category. An official thread shows that it is official instead. */
export function ThreadCategoryChip({ isOfficial = false, category, sx = [] }: ThreadCategoryChipProps) {
  const { t } = useTranslator('artistThreads');
  const colors = isOfficial ? { bgcolor: 'secondary.dark', color: 'white' } : { bgcolor: 'grey.100', color: 'text.secondary' };
  return (
    <Box component="span" sx={[chip, colors, sx].flat()}>
      {isOfficial ? t('officialCommunity') : t([`category_${category}`], category ?? '')}
    </Box>
  );
}

const chip = {
  typography: 'subtitle2',
  flexShrink: 0,
  height: 20,
  px: 2,
  borderRadius: '2px',
  lineHeight: '20px',
  whiteSpace: 'nowrap',
} as const;
