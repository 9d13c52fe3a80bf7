/*
 * Shows a line with a link to the help page about live streams, which the fan can close.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import { useTranslator } from '~/locales/useTranslator';

/** Asks for kind comments, until the fan has read it. */
export function LiveGuidelineNotice() {
  const { t } = useTranslator('liveDetail');
  // Nothing is stored, so the notice is back whenever the component is mounted anew, for example
  // when the screen is opened again.
  const [isOpen, setIsOpen] = useState(true);
  if (!isOpen) return null;
  return (
    <Box sx={notice}>
      <Typography variant="caption" component="p" sx={{ flex: 1 }}>
        <ExternalLink href={helpPageUrl('liveStream')}>{t('prefixGuideline')}</ExternalLink>
        {t('suffixGuideline')}
      </Typography>
      <IconButton.Close size="small" onClick={() => setIsOpen(false)} />
    </Box>
  );
}

/**
 * Sets the background and the text colour together, so that the line stays readable over whatever
 * the video shows.
 */
const notice = {
  display: 'flex',
  alignItems: 'center',
  pl: 4,
  pr: 2,
  py: 2,
  borderRadius: 2,
  bgcolor: 'grey.100',
  color: 'text.primary',
} as const;
