/*
 * Chooses the modal for an encrypted or a plain video and passes the other props on to it
 * unchanged.
 */
import { useCloseOnBack } from '../router/useCloseOnBack';
import { DRMVideoModal, type DRMVideoModalProps } from './DRMVideoModal';
import { isEncrypted } from './mediaResource';
import { VideoModal } from './VideoModal';

/** Full-screen player for any video, encrypted or not. */
export function VideoResourceModal({ resource, ...rest }: DRMVideoModalProps) {
  // The hook gets a handler only while the modal is open.
  useCloseOnBack(rest.open ? rest.onClose : undefined);
  return isEncrypted(resource) ? (
    <DRMVideoModal resource={resource} {...rest} />
  ) : (
    <VideoModal uri={resource.uri ?? ''} {...rest} />
  );
}
