import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';

const drafts = new Map<string, string>();

/**
 * The comment that was begun on this page. It stays in memory while the user is elsewhere, also during a guest's login, and not for
 * another account.
 */
export function useCommentDraft() {
  const { endedAccounts } = useCurrentUser();
  const key = `${endedAccounts} ${useRouter().router.pathname}`;
  return { draft: drafts.get(key) ?? '', keepDraft: (content: string) => drafts.set(key, content) };
}
