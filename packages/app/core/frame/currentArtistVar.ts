import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { onAccountChange } from '~/data/client/account';

export interface CurrentArtist {
  id: string;
  avatar?: { smallUri?: string | null } | null;
  displayName?: string | null;
  accountId?: string | null;
  formattedAccountId?: string | null;
  totalUnreadMentionCount?: number | null;
}

/** The artist whose pages were opened last. The artist's screens set it, and the bottom bar shows it. */
export const currentArtistVar = makeVar<CurrentArtist | null>(null);

// It holds the account's unread mentions, so it ends with the account.
onAccountChange(() => void currentArtistVar(null));

export const useCurrentArtist = () => useReactiveVar(currentArtistVar);
