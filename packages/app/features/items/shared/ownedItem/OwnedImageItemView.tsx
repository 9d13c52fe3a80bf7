/*
 * Lays out an owned picture with a single button, which turns it over through
 * `onReverseThumbnail`.
 */
import { IconButton } from 'morvel-ui';
import { OwnedItemLayout, type OwnedItemViewProps, useFlipButton } from './OwnedItemLayout';

export function OwnedImageItemView(view: OwnedItemViewProps) {
  const flipButton = useFlipButton(view.onReverseThumbnail);
  return <OwnedItemLayout {...view} size="large" buttons={<IconButton.Rotate {...flipButton} />} />;
}
