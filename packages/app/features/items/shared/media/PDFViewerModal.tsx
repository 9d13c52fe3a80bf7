import { type ComponentType, useEffect, useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { loadBundle } from '~/core/router/loadBundle';
import { LoadingBackdrop } from '~/core/widgets/LoadingBackdrop';

export interface PDFViewerModalProps {
  open: boolean;
  onClose: () => void;
  resourceUrl: string;
}

/** A magazine in full screen. The reader itself comes with the first magazine that is opened. */
export function PDFViewerModal(props: PDFViewerModalProps) {
  const { open, onClose } = props;
  const { showError } = useMessage();
  const [PDFPlayer, setPDFPlayer] = useState<ComponentType<PDFViewerModalProps>>();

  useEffect(() => {
    if (!open || PDFPlayer) return;
    loadBundle(() => import('./PDFPlayer')).then(
      (bundle) => setPDFPlayer(() => bundle.PDFPlayer),
      (error) => {
        showError(error);
        onClose();
      },
    );
  }, [open]);

  return PDFPlayer ? <PDFPlayer {...props} /> : <LoadingBackdrop open={open} />;
}
