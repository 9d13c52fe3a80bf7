/*
 * Loads the dashboard's data in a single query and reduces it to plain values for the template,
 * with defaults for whatever is missing.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { tenantSwitches } from '~/core/config/tenantSwitches';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { allStatuses } from '../../posts/shared/useConsolePosts';
import { ConsoleHomeDocument } from './ConsoleHome.generated';

/**
 * Also sent as a query variable, so the query and the tips in the state follow the same switch.
 */
const hasTips = tenantSwitches.artistsSignUp;

/**
 * A missing list counts as empty, and so does one without edges.
 */
const hasRows = (list: { edges: readonly unknown[] } | null | undefined) => !!list?.edges.length;

export function useConsoleDashboard() {
  const { user } = useCurrentUser();
  const artistId = user?.uid ?? '';
  const answer = useQuery(ConsoleHomeDocument, {
    variables: { inputs: { artistId, options: { orderBy: 'created_at' } }, status: allStatuses, hasTips },
  });
  const { artist, salesReport, artistItems, artistThreadChannels } = answer.data ?? {};

  // Loading depends on the data, not on a request being under way. If a first request fails,
  // loading therefore stays true while the failure is set.
  return {
    state: {
      loading: !answer.data,
      failure: getLoadFailure(answer, answer.data),
      artistId,
      artist,
      totalSales: salesReport?.formattedTotalSales ?? '0',
      memberships: artist?.formattedPatronCount ?? '0',
      tips: hasTips
        ? { itemCleared: hasRows(artistItems), postCleared: hasRows(artist?.posts), threadCleared: hasRows(artistThreadChannels) }
        : undefined,
    },
    actions: {},
  };
}
