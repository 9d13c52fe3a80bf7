import { useState } from 'react';
import { IconButton } from 'morvel-ui';
import { PDFViewerModal } from '../../../features/items/shared/media/PDFViewerModal';
import { ConsoleItemLayout, type ConsoleItemViewProps, useFlipButton } from './ConsoleItemLayout';

export function ConsoleMagazineItemView(view: ConsoleItemViewProps) {
  const [open, setOpen] = useState(false);
  const flipButton = useFlipButton(view.onFlip);
  const FlipButton = view.isFlipped ? IconButton.Rotate : IconButton.MagazineOn;
  return (
    <ConsoleItemLayout {...view} onPlay={() => setOpen(true)} controls={<FlipButton {...flipButton} />}>
      <PDFViewerModal open={open} onClose={() => setOpen(false)} resourceUrl={view.item?.resource?.uri ?? ''} />
    </ConsoleItemLayout>
  );
}
