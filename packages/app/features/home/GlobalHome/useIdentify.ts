import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';

/** The analytics service truncates longer values. */
const maxTraitLength = 36;

interface Engagement {
  patrons: readonly unknown[] | null | undefined;
  campaigns: readonly { id: string }[] | null | undefined;
}

/** Tells the analytics service whether the fan pays, and in which campaigns they take part. */
export function useIdentify({ patrons, campaigns }: Engagement) {
  const { user } = useCurrentUser();
  const { analytics } = useAnalytics();
  const userType = patrons?.length ? 'paid' : 'free';
  const entryCampaigns = (campaigns ?? [])
    .map(({ id }) => id)
    .join(',')
    .slice(0, maxTraitLength);

  const identify = useEffectEvent(() =>
    analytics?.identify(user, { user_type: userType, ...(entryCampaigns && { entry_campaigns: entryCampaigns }) }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each change of what it tells
  useEffect(() => identify(), [analytics, user?.uid, userType, entryCampaigns]);
}
