import { type ComponentType, useEffect, useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { loadBundle } from '~/core/router/loadBundle';
import { LoadingBackdrop } from '~/core/widgets/LoadingBackdrop';

export interface PDFViewerModalProps {
  open: boolean;
  onClose: () => void;
  resourceUrl: string;
}

/** A magazine in full screen. The reader itself is fetched while the fan still looks at the cover. */
export function PDFViewerModal(props: PDFViewerModalProps) {
  const { open, onClose } = props;
  const { showError } = useMessage();
  const [PDFPlayer, setPDFPlayer] = useState<ComponentType<PDFViewerModalProps>>();

  useEffect(() => {
    if (PDFPlayer) return;
    loadBundle(() => import('./PDFPlayer')).then(
      (bundle) => setPDFPlayer(() => bundle.PDFPlayer),
      (error) => {
        if (!open) return; // opening tries again
        showError(error);
        onClose();
      },
    );
  }, [open]);

  return PDFPlayer ? <PDFPlayer {...props} /> : <LoadingBackdrop open={open} />;
}
