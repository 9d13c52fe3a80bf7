/*
 * Fetches the PDF reader as a separate bundle and shows a loading modal until it has arrived.
 * Afterwards the reader gets all props and brings its own modal.
 */
import Box from '@mui/material/Box';
import MuiModal from '@mui/material/Modal';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useMessage } from '../messages/useMessage';
import { captureError } from '../reports/captureError';
import { useCloseOnBack } from '../router/useCloseOnBack';
import { LoadingImage } from '../widgets/LoadingImage';

export interface PDFViewerModalProps {
  open: boolean;
  onClose: () => void;
  resourceUrl: string;
}

/** Full-screen viewer for a PDF magazine. Loads the reader in advance, while the fan still looks at the cover. */
export function PDFViewerModal(props: PDFViewerModalProps) {
  const { open, onClose } = props;
  const { t } = useTranslator('postDetail');
  const { showError } = useMessage();
  useCloseOnBack(open ? onClose : undefined);
  // Holds a component, which is itself a function. It is therefore set through an updater that
  // returns it; passed directly, React would call it.
  const [PDFPlayer, setPDFPlayer] = useState<ComponentType<PDFViewerModalProps>>();

  const fail = useEffectEvent((error: unknown) => {
    captureError(error, 'PDFViewerModal');
    showError(t('resourceError'));
    onClose();
  });

  useEffect(() => {
    // True only for a run that began open and hasn't been cleaned up. A failed load in advance
    // thus stays silent, and so does one that fails after the fan has closed the modal.
    let waiting = open;
    import('./PDFPlayer').then(
      (bundle) => setPDFPlayer(() => bundle.PDFPlayer),
      (error) => waiting && fail(error), // opening tries again
    );
    return () => {
      waiting = false;
    };
  }, [open]);

  if (PDFPlayer) return <PDFPlayer {...props} />;
  return (
    <MuiModal open={open} onClose={onClose}>
      <Box sx={{ position: 'fixed', inset: 0, display: 'grid', placeItems: 'center', pointerEvents: 'none' }}>
        <LoadingImage />
      </Box>
    </MuiModal>
  );
}
