/*
 * Loads an artist's plans and turns a press on one into joining, upgrading, downgrading, undoing a
 * downgrade or stopping the renewal. Fans and guests have separate queries, of which one is
 * skipped. The acts share the settings in `screen`; when one fails, `refetchUntilAnswered` reads
 * the membership again, and `isInDoubt` is passed on to the screen.
 */
import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { useRefetchUntilAnswered } from '~/core/forms/useRefetchUntilAnswered';
import { whyMissing } from '~/core/frame/whyMissing';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import { getStoreFallbackHost, getStoreProduct } from '../shared/getStoreFallbackHost';
import { useCancelDowngrade, useDowngradePlan, useUpgradePlan } from '../shared/useChangePlan';
import { useJoinMembership } from '../shared/useJoinMembership';
import { useStopRenewal } from '../shared/useStopRenewal';
import { ArtistMembershipDocument, ArtistMembershipForGuestDocument, type PlanBoxFragment } from './ArtistMembership.generated';

const isWeb = getPlatform() === 'web';
/**
 * In the app a plan needs a store product; on the web every plan passes.
 */
const isSoldHere = (plan: PlanBoxFragment) => isWeb || !!getStoreProduct(plan);

/** An artist's plans, and the one step that each offers to this fan. */
export function useArtistMembership() {
  const { t } = useTranslator('artistMembership');
  const { query } = useRouter().router;
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const artistId = query.artistId ?? EnvironmentConfig.artistId;

  const variables = { id: artistId };
  const asFan = useQuery(ArtistMembershipDocument, { variables, skip: !user, onError: showError });
  const asGuest = useQuery(ArtistMembershipForGuestDocument, { variables, skip: !!user, onError: showError });
  // Changes over to the fan's query as soon as there is a user.
  const answer = user ? asFan : asGuest;
  const { data } = answer;
  // Apart from what the screen shows: when it fails after an act, the fan has already been told what matters.
  const [readAnew] = useLazyQuery(ArtistMembershipDocument, { fetchPolicy: 'network-only' });
  // `network-only` doesn't read the cache but still writes the answer to it.
  const refetch = () => readAnew({ variables });
  const [refetchUntilAnswered, isInDoubt] = useRefetchUntilAnswered(refetch);
  // The empty object lets this work before the artist has loaded.
  const { subscription, patron } = data?.artist ?? {};

  const screen = { artistId, tag: 'ArtistMembership', failed: t('error'), refetch, onFailure: refetchUntilAnswered };
  const acts = {
    join: useJoinMembership({
      ...screen,
      completed: t('completeSubscribe'),
      // Asks the server and not the cache: a `patron` in the fresh answer means that the fan has
      // joined.
      checkMembership: async () => !!(await refetch()).data?.artist?.patron,
    }),
    upgrade: useUpgradePlan({ ...screen, completed: t('completeUpgradeSubscribe') }),
    downgrade: useDowngradePlan({ ...screen, completed: t('completeDowngradeSubscribe') }),
    cancelDowngrade: useCancelDowngrade({ ...screen, completed: t('completeCancelDowngradeSubscribe') }),
    stop: useStopRenewal({ ...screen, completed: t('completeStopSubscribe') }),
  };

  const [isCardMissing, setCardMissing] = useState(false);
  // True only once the fan's query has answered without a payment source. While it loads, and for
  // guests, `asFan.data` is undefined and nothing is held back.
  const requireRegisteredCredit = isWeb && !!asFan.data && !asFan.data.paymentSource;

  function onClickPlan(plan: PlanBoxFragment) {
    if (requireRegisteredCredit) return setCardMissing(true);
    // The last branch catches whatever isn't named, a missing relationship included, and starts
    // joining. A new kind of relationship needs its own branch above it.
    const { planRelationship } = plan;
    if (planRelationship === 'forJoined') acts.cancelDowngrade.onAsk(plan);
    else if (planRelationship === 'lower') acts.downgrade.onAsk(plan);
    else if (planRelationship === 'upper') return acts.upgrade.onAsk(plan);
    else if (planRelationship === 'joined') acts.stop.onAsk({ artistId });
    else acts.join.onAsk(plan);
  }

  return {
    state: {
      loading: !data?.artist,
      failure: whyMissing(answer, data?.artist),
      artist: data?.artist,
      plans: subscription?.plans?.filter(isSoldHere),
      appName: getStoreFallbackHost(subscription),
      patron,
      isInDoubt,
      acts,
      isCardMissing,
    },
    actions: { onClickPlan, onCloseCardMissing: () => setCardMissing(false) },
  };
}
