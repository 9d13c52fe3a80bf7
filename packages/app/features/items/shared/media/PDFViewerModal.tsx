import { lazy, Suspense, useState } from 'react';

export interface PDFViewerModalProps {
  open: boolean;
  onClose: () => void;
  resourceUrl: string;
}

const PDFPlayer = lazy(async () => ({ default: (await import('./PDFPlayer')).PDFPlayer }));

/** A magazine in full screen. The reader comes with the first one that is opened, and keeps its page while mounted. */
export function PDFViewerModal(props: PDFViewerModalProps) {
  const [wanted, setWanted] = useState(props.open);
  if (props.open && !wanted) setWanted(true);

  return (
    wanted && (
      <Suspense>
        <PDFPlayer {...props} />
      </Suspense>
    )
  );
}
