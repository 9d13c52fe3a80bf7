/*
 * Queries the payment type of the artist whose id is the current user's; it is null until data
 * arrives, and an error counts as failure only without data.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useQuery } from '~/data/client/useQuery';
import { ConsoleAccountSettingDocument } from './ConsoleAccountSetting.generated';

export function useConsoleAccountSetting() {
  const { user } = useCurrentUser();
  const { data, error } = useQuery(ConsoleAccountSettingDocument, { variables: { artistId: user?.uid ?? '' } });

  return {
    state: { paymentType: data?.artist?.paymentType ?? null, failed: !!error && !data },
    actions: {},
  };
}
