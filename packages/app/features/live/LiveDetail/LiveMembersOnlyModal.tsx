import { type ComponentProps, useState } from 'react';
import { MembersOnlyLiveDialog } from '../shared/MembersOnlyLiveDialog';

type LiveMembersOnlyModalProps = Omit<ComponentProps<typeof MembersOnlyLiveDialog>, 'onClose'>;

/** Tells it once: whoever closes it may look at the rest of the screen. */
export function LiveMembersOnlyModal({ open, artist }: LiveMembersOnlyModalProps) {
  const [isDismissed, setIsDismissed] = useState(false);
  if (!open && isDismissed) setIsDismissed(false);
  return <MembersOnlyLiveDialog open={open && !isDismissed} onClose={() => setIsDismissed(true)} artist={artist} />;
}
