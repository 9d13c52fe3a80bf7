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

/** Whose pages were opened last; the artist's screens write it, the bottom bar shows it. */
export const currentArtistVar = makeVar<CurrentArtist | null>(null);

// The unread mentions are the account's own.
onAccountChange(() => void currentArtistVar(null));

export const useCurrentArtist = () => useReactiveVar(currentArtistVar);
