import type { PDFViewerModalProps } from './PDFViewerModal';

export function PDFPlayer(_: PDFViewerModalProps) {
  return null;
}
