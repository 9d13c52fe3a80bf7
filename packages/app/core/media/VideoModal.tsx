import MuiModal from '@mui/material/Modal';
import { VideoPlayer } from './VideoPlayer';

interface VideoModalProps {
  uri: string;
  autoplay: boolean;
  open: boolean;
  onClose: () => void;
}

/** Full-screen player for an unencrypted video. Closing it loses the position. */
export const VideoModal = ({ uri, autoplay, open, onClose }: VideoModalProps) => (
  <MuiModal open={open} onClose={onClose}>
    <div>
      <VideoPlayer uri={uri} autoplay={autoplay} onClose={onClose} />
    </div>
  </MuiModal>
);
