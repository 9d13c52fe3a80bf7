import { DRMVideoModal, type DRMVideoModalProps } from './DRMVideoModal';
import { isEncrypted } from './mediaResource';
import { VideoModal } from './VideoModal';

/** Any film in full screen. */
export const VideoResourceModal = ({ resource, ...rest }: DRMVideoModalProps) =>
  isEncrypted(resource) ? <DRMVideoModal resource={resource} {...rest} /> : <VideoModal uri={resource.uri ?? ''} {...rest} />;
