import MuiModal from '@mui/material/Modal';
import { useState } from 'react';
import { Magazine } from './Magazine';
import type { PDFViewerModalProps } from './PDFViewerModal';
import { useZoomablePage } from './useZoomablePage';

/** Shows a magazine page by page. Opened again, it is at the same page. */
export function PDFPlayer({ open, onClose, resourceUrl }: PDFViewerModalProps) {
  const [index, setIndex] = useState(0);
  useZoomablePage(open);

  return (
    <MuiModal open={open} onClose={onClose}>
      <div role="dialog" aria-modal style={{ outline: 'none' }}>
        <Magazine url={resourceUrl} index={index} onTurn={setIndex} onClose={onClose} />
      </div>
    </MuiModal>
  );
}
