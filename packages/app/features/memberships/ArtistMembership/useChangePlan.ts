import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import {
  CancelDowngradeSubscriptionPlanDocument,
  DowngradeSubscriptionPlanDocument,
  PreviewSubscriptionUpdateDocument,
  UpgradeSubscriptionPlanDocument,
} from '../shared/ChangeMembership.generated';
import { type MembershipScreen, useMembershipAct } from '../shared/useMembershipAct';
import { ArtistMembershipDocument } from './ArtistMembership.generated';

interface Plan {
  planId: string;
}

type ChangeOptions = MembershipScreen & { artistId: string; completed: string };

/**
 * Moves a member to a more expensive plan at once, for the price named in the confirmation dialog. Fetching this price takes a
 * while, and `isStillWanted` says whether the fan is still waiting for it.
 */
export function useUpgradePlan({ artistId, ...options }: ChangeOptions) {
  const { showError } = useMessage();
  const [upgrade] = useMutation(UpgradeSubscriptionPlanDocument);
  const [preview] = useLazyQuery(PreviewSubscriptionUpdateDocument, { fetchPolicy: 'network-only' });
  const [pricedPlanId, setPricedPlanId] = useState<string | null>(null);
  const { onAsk, ...act } = useMembershipAct(({ planId }: Plan & { price: number }) => {
    const affectedQuery = { query: ArtistMembershipDocument, variables: { id: artistId } };
    return upgrade({ variables: { artistId, planId }, affectedQuery });
  }, options);
  async function fetchPriceAndAsk({ planId, isStillWanted }: Plan & { isStillWanted: () => boolean }) {
    setPricedPlanId(planId);
    try {
      const { data } = await preview({ variables: { artistId, planId } });
      const price = data?.previewSubscriptionUpdate?.diffAmount;
      if (isStillWanted()) {
        // Without the current price, no dialog asks the fan to pay.
        if (typeof price === 'number') onAsk({ planId, price });
        else showError(options.failed);
      }
    } catch (error) {
      if (isStillWanted()) showError(error);
    }
    setPricedPlanId((latest) => (latest === planId ? null : latest));
  }
  return { ...act, pricedPlanId, onAsk: fetchPriceAndAsk };
}

/** Moves a member to a cheaper plan when the period that is paid for ends. */
export function useDowngradePlan({ artistId, ...options }: ChangeOptions) {
  const [downgrade] = useMutation(DowngradeSubscriptionPlanDocument);
  return useMembershipAct(({ planId }: Plan) => downgrade({ variables: { artistId, planId } }), options);
}

/** Cancels a downgrade that hasn't taken effect yet. */
export function useCancelDowngrade({ artistId, ...options }: ChangeOptions) {
  const [cancel] = useMutation(CancelDowngradeSubscriptionPlanDocument);
  return useMembershipAct((_: Plan) => cancel({ variables: { artistId } }), options);
}
