import MuiModal from '@mui/material/Modal';
import { useEffect, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { Magazine } from './Magazine';
import type { PDFViewerModalProps } from './PDFViewerModal';
import { type Renderer, startRenderer } from './pdfRenderer';
import { useZoomablePage } from './useZoomablePage';

/** Full-screen reader for a PDF magazine. Reopened, it shows the page where the fan left off. */
export function PDFPlayer({ open, onClose, resourceUrl }: PDFViewerModalProps) {
  const [index, setIndex] = useState(0);
  const [renderer, setRenderer] = useState<Renderer>();
  // Started while the fan still looks at the cover, so that it is ready when the magazine is opened.
  useEffect(() => {
    const started = startRenderer();
    setRenderer(started);
    return () => started.worker.destroy();
  }, []);
  const { t } = useTranslator('ownedItemDetail');
  useZoomablePage(open);

  return (
    <MuiModal open={open} onClose={onClose}>
      <div role="dialog" aria-modal aria-label={t('magazineButtonWord')} style={{ outline: 'none' }}>
        {renderer && <Magazine url={resourceUrl} renderer={renderer} index={index} onTurn={setIndex} onClose={onClose} />}
      </div>
    </MuiModal>
  );
}
