/*
 * Loads an artist with her plans and turns a tap on a plan into one of five acts: join, upgrade,
 * downgrade, cancel a downgrade or stop the renewal. Members and guests have separate queries, of
 * which one runs at a time. Each act keeps its own dialog state, and `onClickPlan` only opens the
 * dialog that fits the plan's relationship; the change itself follows when the fan confirms. All
 * acts share the `refetch` of the fan's query, so the screen catches up after a success or a
 * failure.
 */
import { useRef, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { useHasFreshPrices } from '~/core/forms/useHasFreshPrices';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import { getStoreFallbackHost, getStoreProduct } from '../shared/getStoreFallbackHost';
import { useStopRenewal } from '../shared/useStopRenewal';
import { ArtistMembershipDocument, ArtistMembershipForGuestDocument, type PlanBoxFragment } from './ArtistMembership.generated';
import { useCancelDowngrade, useDowngradePlan, useUpgradePlan } from './useChangePlan';
import { useJoinMembership } from './useJoinMembership';

const isWeb = getPlatform() === 'web';
/**
 * A browser sells each plan. A phone drops those without a product in its own store, such as a
 * plan with `appstore: null` on iOS.
 */
const isSoldHere = (plan: PlanBoxFragment) => isWeb || !!getStoreProduct(plan);

/** An artist's plans, and the one action that each offers to this fan. */
export function useArtistMembership() {
  const { t } = useTranslator('artistMembership');
  const { query } = useRouter().router;
  const { isStillActive } = useActiveScreen();
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  // The artist in the route wins; the configured one serves routes that name none.
  const artistId = query.artistId ?? EnvironmentConfig.artistId;

  const variables = { id: artistId };
  // The two `skip` conditions are opposites, so a login or logout switches the query, and `answer`
  // below must switch with it.
  const asFan = useQuery(ArtistMembershipDocument, { variables, skip: !user, onError: showError });
  const asGuest = useQuery(ArtistMembershipForGuestDocument, { variables, skip: !!user, onError: showError });
  const answer = user ? asFan : asGuest;
  const { data } = answer;
  const isPriceKnown = useHasFreshPrices(asFan);
  const { subscription, patron } = data?.artist ?? {};

  const { refetch } = asFan;
  const screen = { artistId, tag: 'ArtistMembership', failed: t('error'), refetch };
  const acts = {
    join: useJoinMembership({
      ...screen,
      completed: t('completeSubscribe'),
      // A failed refetch rejects here too. Before a purchase that stops the purchase; in the
      // checks after it, `useJoinMembership` counts it as not yet a member.
      checkMembership: async () => !!(await refetch()).data?.artist?.patron,
    }),
    upgrade: useUpgradePlan({ ...screen, completed: t('completeUpgradeSubscribe') }),
    downgrade: useDowngradePlan({ ...screen, completed: t('completeDowngradeSubscribe') }),
    cancelDowngrade: useCancelDowngrade({ ...screen, completed: t('completeCancelDowngradeSubscribe') }),
    stop: useStopRenewal({ ...screen, completed: t('completeStopSubscribe') }),
  };

  const [isCardMissing, setCardMissing] = useState(false);
  // False until the fan's query has answered, and on phones, where the store takes the payment.
  const requireRegisteredCredit = isWeb && !!asFan.data && !asFan.data.paymentSource;

  // Numbers the taps, in a ref so that a pending upgrade reads the latest number and not that of
  // its own render. If plan A is tap 1 and plan B is tap 2, A's price arrives to find 2 instead of
  // 1, and its dialog stays shut.
  const taps = useRef(0);
  function onClickPlan(plan: PlanBoxFragment) {
    taps.current += 1;
    const tap = taps.current;
    // The tap is counted before this check, so even one that ends here outdates a price still
    // being fetched.
    if (requireRegisteredCredit) return setCardMissing(true);
    const { planRelationship } = plan;
    // The last branch takes whatever isn't named, 'unjoined' above all. A new relationship with a
    // button needs a branch of its own, or its tap would ask the fan to join.
    if (planRelationship === 'forJoined') acts.cancelDowngrade.onAsk(plan);
    else if (planRelationship === 'lower') acts.downgrade.onAsk(plan);
    else if (planRelationship === 'upper')
      return acts.upgrade.onAsk({ ...plan, isStillWanted: () => isStillActive() && taps.current === tap });
    else if (planRelationship === 'joined') acts.stop.onAsk({ artistId });
    else acts.join.onAsk(plan);
  }

  // On a phone `fallbackHost` is already filled while the subscription is still undefined, so it
  // means something only once `loading` is false.
  return {
    state: {
      loading: !data?.artist,
      failure: getLoadFailure(answer, data?.artist),
      artist: data?.artist,
      plans: subscription?.plans?.filter(isSoldHere),
      fallbackHost: getStoreFallbackHost(subscription),
      patron,
      /** Until the price is known, and for the artist herself, unless she has joined already. Guests are asked to log in. */
      areButtonsDisabled: !!user && (!isPriceKnown || (user.uid === artistId && !patron)),
      acts,
      isCardMissing,
    },
    actions: { onClickPlan, onCloseCardMissing: () => setCardMissing(false) },
  };
}
