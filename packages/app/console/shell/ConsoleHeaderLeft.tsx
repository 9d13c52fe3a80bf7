/*
 * Draws the buttons at the left of a console header and holds the open state of the side menu. The
 * menu button sets `open` and the menu's `onClose` clears it, while the user and the payment type
 * pass straight through to the menu.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import type { AuthUser } from '~/core/auth/types';
import { useRouter } from '~/core/router/useRouter';
import type { ArtistPaymentType } from '~/data/types/schema.generated';
import { ArtistSideMenu } from './ArtistSideMenu';

interface ConsoleHeaderLeftProps {
  currentUser: AuthUser | null;
  paymentType?: ArtistPaymentType | null;
}

export function ConsoleHeaderLeft({ currentUser, paymentType }: ConsoleHeaderLeftProps) {
  const { routerPages } = useRouter();
  const [open, setOpen] = useState(false);
  return (
    <>
      <IconButton.Menu edge="start" color="white" aria-haspopup="dialog" onClick={() => setOpen(true)} />
      <IconButton.Notice color="white" href={routerPages.Notifications} />
      <ArtistSideMenu open={open} onClose={() => setOpen(false)} currentUser={currentUser} paymentType={paymentType} />
    </>
  );
}
