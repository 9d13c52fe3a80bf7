import type { MouseEvent } from 'react';
import { useCurrentUser } from '../auth/useCurrentUser';
import { useLoginModal } from './useLoginModal';

/** Wraps click handlers that need a signed-in user: guests see the button too, and get the login prompt when they tap it. */
export function useLoginGuard() {
  const { user } = useCurrentUser();
  const { showModal } = useLoginModal();
  const isLoggedIn = user !== null;

  function handleLoginModal(handler?: (event: MouseEvent<HTMLElement>) => unknown) {
    return (event: MouseEvent<HTMLElement>) => {
      if (isLoggedIn) {
        handler?.(event);
        return;
      }
      event.preventDefault();
      showModal();
    };
  }

  return { isLoggedIn, handleLoginModal };
}
