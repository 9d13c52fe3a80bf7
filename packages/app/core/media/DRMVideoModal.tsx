import MuiModal from '@mui/material/Modal';
import { DRMVideoPlayer } from './DRMVideoPlayer';
import type { MediaResource } from './mediaResource';

export interface DRMVideoModalProps {
  resource: MediaResource;
  autoplay: boolean;
  open: boolean;
  onClose: () => void;
}

/** Full-screen player for an encrypted video. While closed it is only hidden: it keeps its licence and its position. */
export const DRMVideoModal = ({ resource, autoplay, open, onClose }: DRMVideoModalProps) => (
  <MuiModal open={open} keepMounted sx={{ display: open ? 'block' : 'none' }}>
    <div>
      <DRMVideoPlayer resource={resource} autoplay={autoplay} onClose={onClose} />
    </div>
  </MuiModal>
);
