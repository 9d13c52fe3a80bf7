import { type ComponentProps, useState } from 'react';
import { MembersOnlyLiveDialog } from '../shared/MembersOnlyLiveDialog';

type LiveMembersOnlyModalProps = Omit<ComponentProps<typeof MembersOnlyLiveDialog>, 'onClose'>;

/** Says that the stream is for members only. Once closed it stays away, so that the rest of the screen can be used. */
export function LiveMembersOnlyModal({ open, artist }: LiveMembersOnlyModalProps) {
  const [isDismissed, setIsDismissed] = useState(false);
  if (!open && isDismissed) setIsDismissed(false);
  return <MembersOnlyLiveDialog open={open && !isDismissed} onClose={() => setIsDismissed(true)} artist={artist} />;
}
