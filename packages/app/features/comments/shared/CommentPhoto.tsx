import ButtonBase from '@mui/material/ButtonBase';
import { Image } from 'morvel-ui';
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import type { PhotoViewer } from './types';

const fullWidth = { display: 'block', width: '100%', height: 255, objectFit: 'cover' } as const;

export function CommentPhoto({ uri, ItemViewer }: { uri: string; ItemViewer?: PhotoViewer }) {
  const { t } = useTranslator('iconButton');
  const [open, setOpen] = useState(false);
  const photo = <Image src={uri} loading="lazy" style={fullWidth} />;
  if (!ItemViewer) return photo;
  return (
    <>
      <ButtonBase aria-label={t('Zoom')} onClick={() => setOpen(true)} sx={{ width: '100%' }}>
        {photo}
      </ButtonBase>
      {open && <ItemViewer open onClose={() => setOpen(false)} resource={{ uri }} />}
    </>
  );
}
