import { useCloseOnBack } from '../router/useCloseOnBack';
import { DRMVideoModal, type DRMVideoModalProps } from './DRMVideoModal';
import { isEncrypted } from './mediaResource';
import { VideoModal } from './VideoModal';

/** Any film in full screen. */
export function VideoResourceModal({ resource, ...rest }: DRMVideoModalProps) {
  useCloseOnBack(rest.open ? rest.onClose : undefined);
  return isEncrypted(resource) ? (
    <DRMVideoModal resource={resource} {...rest} />
  ) : (
    <VideoModal uri={resource.uri ?? ''} {...rest} />
  );
}
