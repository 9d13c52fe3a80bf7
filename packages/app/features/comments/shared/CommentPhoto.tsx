/*
 * Shows a comment's photo as a button that opens it in a viewer.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { Image } from 'morvel-ui';
import { useState } from 'react';
import { ItemViewer } from '~/core/media/ItemViewer';
import { useTranslator } from '~/locales/useTranslator';

/**
 * `cover` fills the 255 px of height and crops what doesn't fit.
 */
const fullWidth = { display: 'block', width: '100%', height: 255, objectFit: 'cover' } as const;

export function CommentPhoto({ uri }: { uri: string }) {
  const { t } = useTranslator('iconButton');
  // The viewer is mounted only while this is true, so rows with an unopened photo don't carry one.
  const [open, setOpen] = useState(false);
  return (
    <>
      <ButtonBase aria-label={t('Zoom')} onClick={() => setOpen(true)} sx={{ width: '100%' }}>
        <Image src={uri} loading="lazy" style={fullWidth} />
      </ButtonBase>
      {open && <ItemViewer open onClose={() => setOpen(false)} resource={{ uri }} />}
    </>
  );
}
