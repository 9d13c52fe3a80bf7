import { type ComponentType, type ReactNode, useEffect, useMemo, useState } from 'react';
import { useCurrentUser } from '../auth/useCurrentUser';
import { handleChunkLoadError } from '../router/handleChunkLoadError';
import { navigate, subscribeToLocation } from '../router/location';
import { withRedirect } from '../router/redirectTarget';
import { routerPages } from '../router/useRouter';
import type { LoginModalProps } from './LoginModal';
import { LoginPromptContext } from './LoginPromptContext';

/** Provides the login prompt to all screens. Its code is loaded when a guest first needs it. */
export function LoginModalProvider({ children }: { children: ReactNode }) {
  const { user } = useCurrentUser();
  const [open, setOpen] = useState(false);
  const [Modal, setModal] = useState<ComponentType<LoginModalProps>>();

  // The prompt belongs to the page on which it was opened.
  useEffect(() => subscribeToLocation(() => setOpen(false)), []);

  const prompt = useMemo(() => {
    async function loadModal() {
      try {
        const { LoginModal } = await import('./LoginModal');
        setModal(() => LoginModal);
      } catch (error) {
        if (await handleChunkLoadError(error)) return;
        navigate(withRedirect(routerPages.Login, window.location.pathname));
      }
    }
    return {
      showModal() {
        setOpen(true);
        void loadModal();
      },
    };
  }, []);

  return (
    <LoginPromptContext value={prompt}>
      {children}
      {/* The guest may have logged in in another tab. */}
      {Modal && <Modal open={open && !user} onClose={() => setOpen(false)} />}
    </LoginPromptContext>
  );
}
