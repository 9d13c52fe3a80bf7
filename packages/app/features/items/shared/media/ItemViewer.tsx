import type { ResourceFragment } from '~/data/documents/fragments/Resource.generated';

export type ViewedResource = Partial<ResourceFragment>;

export interface ItemViewerProps {
  open: boolean;
  onClose: () => void;
  /** One picture or film … */
  resource?: ViewedResource | null;
  /** … or both sides of an item's card. */
  thumbnail?: { front?: ViewedResource | null; back?: ViewedResource | null } | null;
  isFlipped?: boolean;
}

/** Shows an item in full screen, to be looked at closely. */
export function ItemViewer(_: ItemViewerProps) {
  return null;
}
