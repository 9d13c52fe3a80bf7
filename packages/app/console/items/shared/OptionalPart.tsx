/*
 * Shows a titled part of a form that opens and closes with an arrow button.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { type ReactNode, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';

/** A collapsible part of the form, closed at first, since few artists need it. */
export function OptionalPart({ title, children }: { title: string; children: ReactNode }) {
  const { t } = useTranslator('consoleItemCreate');
  // The children are mounted only while this is true, so state of their own is lost on closing.
  // Whatever has to last must live outside them, as the back image does in the form.
  const [open, setOpen] = useState(false);
  const Arrow = open ? IconButton.UpArrow : IconButton.DownArrow;
  return (
    <Box>
      <Stack direction="row" sx={{ alignItems: 'center' }}>
        <Typography variant="h6" component="h3" sx={{ flex: 1 }}>
          {title}
          <Typography component="span" variant="body2" sx={{ color: 'text.hint' }}>
            {t('optional')}
          </Typography>
        </Typography>
        <Arrow aria-expanded={open} aria-label={title} onClick={() => setOpen(!open)} />
      </Stack>
      {open && <Box sx={{ pt: 3 }}>{children}</Box>}
    </Box>
  );
}
