import type { MediaResource } from './mediaResource';
import { VideoResourceModal } from './VideoResourceModal';

interface ItemVideoModalProps {
  item?: { resource?: MediaResource | null } | null;
  open: boolean;
  onClose: () => void;
}

/** Full-screen video player for an item: starts when opened, stops when closed. Leave it mounted while its item is shown. */
export const ItemVideoModal = ({ item, open, onClose }: ItemVideoModalProps) =>
  item?.resource ? <VideoResourceModal resource={item.resource} autoplay={open} open={open} onClose={onClose} /> : null;
