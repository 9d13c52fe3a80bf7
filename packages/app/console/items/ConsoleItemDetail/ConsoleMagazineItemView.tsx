/*
 * Shows a magazine on the flip card and opens its PDF in a viewer from the play button on the
 * card's back.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { PDFViewerModal } from '~/core/media/PDFViewerModal';
import { ConsoleItemLayout, type ConsoleItemViewProps, useFlipButton } from './ConsoleItemLayout';

export function ConsoleMagazineItemView(view: ConsoleItemViewProps) {
  const [open, setOpen] = useState(false);
  const flipButton = useFlipButton(view.onFlip);
  // Both icons flip the card. The magazine icon shows on the front, the rotate icon on the back.
  const FlipButton = view.isFlipped ? IconButton.Rotate : IconButton.MagazineOn;
  return (
    <ConsoleItemLayout {...view} onPlay={() => setOpen(true)} controls={<FlipButton {...flipButton} />}>
      <PDFViewerModal open={open} onClose={() => setOpen(false)} resourceUrl={view.item?.resource?.uri ?? ''} />
    </ConsoleItemLayout>
  );
}
