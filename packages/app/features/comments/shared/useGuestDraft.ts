import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';

const drafts = new Map<string, string>();

/** The comment that a guest wrote on this page before the login. It stays in memory until it is sent, and not for another account. */
export function useGuestDraft() {
  const { endedAccounts } = useCurrentUser();
  const key = `${endedAccounts} ${useRouter().router.pathname}`;
  return {
    draft: drafts.get(key),
    keepDraft: (content: string) => drafts.set(key, content),
    removeDraft: () => drafts.delete(key),
  };
}
