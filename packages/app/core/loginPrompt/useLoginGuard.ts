import { useCurrentUser } from '../auth/useCurrentUser';
import { useLoginModal } from './useLoginModal';

/** What a click handler needs to know of its event to stop it. */
interface Cancelable {
  preventDefault: () => void;
}

/** For what only members may do: guests see it too, and are asked to log in when they tap it. */
export function useLoginGuard() {
  const { user } = useCurrentUser();
  const { showModal } = useLoginModal();
  const isLoggedIn = user !== null;

  function handleLoginModal<Event extends Cancelable>(handler?: (event: Event) => void) {
    return (event: Event) => {
      if (isLoggedIn) return handler?.(event);
      event.preventDefault();
      showModal();
    };
  }

  return { isLoggedIn, handleLoginModal };
}
