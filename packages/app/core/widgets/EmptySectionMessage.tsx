/*
 * Centres an optional title above a line of text; the title looks like a heading but is a plain
 * paragraph.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { balancedText } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';

interface EmptySectionMessageProps {
  title?: ReactNode;
  /**
   * The translated standard text stands in for null or undefined, but not for an empty string.
   */
  description?: ReactNode;
}

/** Says that a section has nothing to show yet. */
export function EmptySectionMessage({ title, description }: EmptySectionMessageProps) {
  const { t } = useTranslator();
  return (
    <Stack spacing={3} sx={{ alignItems: 'center', justifyContent: 'center', p: 6, textAlign: 'center', ...balancedText }}>
      {title && (
        <Typography variant="h5" component="p" color="textSecondary">
          {title}
        </Typography>
      )}
      <Typography color="textSecondary">{description ?? t('emptyMessage')}</Typography>
    </Stack>
  );
}
