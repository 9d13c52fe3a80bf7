/*
 * Shows a magazine whose PDF opens in a modal. The button below the card only flips it; the modal
 * opens from the play button on the back, which the layout offers if the item has a resource.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { PDFViewerModal } from '~/core/media/PDFViewerModal';
import { OwnedItemLayout, type OwnedItemViewProps, useFlipButton } from './OwnedItemLayout';

export function OwnedMagazineItemView(view: OwnedItemViewProps) {
  const [open, setOpen] = useState(false);
  // Label and icon have to switch on the same condition, or screen readers would announce
  // something other than what is seen.
  const flipButton = useFlipButton(view.onReverseThumbnail, view.isFlipped ? 'Rotate' : 'MagazineOn');
  const FlipButton = view.isFlipped ? IconButton.Rotate : IconButton.MagazineOn;
  return (
    <OwnedItemLayout {...view} size="large" onPlay={() => setOpen(true)} buttons={<FlipButton {...flipButton} />}>
      <PDFViewerModal open={open} onClose={() => setOpen(false)} resourceUrl={view.item.resource?.uri ?? ''} />
    </OwnedItemLayout>
  );
}
