import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';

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

export const useCurrentArtist = () => useReactiveVar(currentArtistVar);
