import { v4 as createId } from 'uuid';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { tenantSwitches } from '~/core/config/tenantSwitches';
import { choosePerPlatform, getPlatform } from '~/core/device/platform';
import { captureError } from '~/core/reports/captureError';
import { useMutation } from '~/data/client/useMutation';
import { purchaseInAppProduct, UnconfirmedPurchase } from '~/features/wallet/shared/purchaseInAppProduct';
import { i18n } from '~/locales/i18n';
import {
  CreateIapSubscriptionDocument,
  StartSubscriptionDocument,
  TryPaymentLockDocument,
} from '../shared/ChangeMembership.generated';
import { getStoreProduct } from '../shared/getStoreFallbackHost';
import { type MembershipScreen, useMembershipAct } from '../shared/useMembershipAct';
import { ArtistMembershipDocument } from './ArtistMembership.generated';

const { applicationKey, revenueCatApiKey } = EnvironmentConfig;
const isWeb = getPlatform() === 'web';

const soldAs = (getPlatform() === 'ios' && tenantSwitches.soldOnIosAs) || applicationKey;

/** Delays before the checks for a new membership, in ms: the store reports a purchase to the back end a few seconds later. */
const checkDelays = [0, 2000, 4000];

interface Plan {
  planId: string;
  /** In yen a month. */
  amount: number;
  appstore?: { productId: string | null } | null;
  playstore?: { productId: string | null } | null;
}

interface JoinOptions extends MembershipScreen {
  artistId: string;
  completed: string;
  /** Asks the server whether the fan is a member by now. */
  checkMembership: () => Promise<boolean>;
}

/** Begins a membership: in a browser with the card on file, on a phone through its store. */
export function useJoinMembership({ artistId, checkMembership, ...options }: JoinOptions) {
  const { user } = useCurrentUser();
  const [startSubscription] = useMutation(StartSubscriptionDocument);
  const [tryPaymentLock] = useMutation(TryPaymentLockDocument);
  const [createIapSubscription] = useMutation(CreateIapSubscriptionDocument);

  async function lock(uuid: string, failure: string) {
    const { data } = await tryPaymentLock({ variables: { uuid } });
    if (!data.tryPaymentLock?.success) throw new Error(failure);
  }

  async function subscribeInStore(plan: Plan) {
    const productId = getStoreProduct(plan)?.productId ?? '';
    const uuid = createId();
    // Whoever has joined in a browser meanwhile would pay twice a month: the phone's store doesn't know of it.
    if (await checkMembership()) return;
    await lock(uuid, 'tryLockForNativePurchaseError');
    await purchaseInAppProduct(productId, choosePerPlatform({ ...revenueCatApiKey, web: '' }), user?.uid ?? '', true);
    try {
      await lock(uuid, 'tryLockForSyncError');
      await createIapSubscription({ variables: { productId, uuid, app: soldAs } });
    } catch (error) {
      // The fan has paid, and is a member as soon as the back end hears of it from the store.
      for (const delay of checkDelays) {
        await new Promise((resolve) => setTimeout(resolve, delay));
        if (await checkMembership().catch(() => false)) return void captureError(error, options.tag);
      }
      throw new UnconfirmedPurchase(i18n.t('purchaseUnconfirmed'), { cause: error });
    }
  }

  function subscribeByCard({ planId }: Plan) {
    const affectedQuery = { query: ArtistMembershipDocument, variables: { id: artistId } };
    return startSubscription({ variables: { artistId, planId }, affectedQuery });
  }

  return useMembershipAct((plan: Plan) => (isWeb ? subscribeByCard(plan) : subscribeInStore(plan)), {
    ...options,
    showsServerError: isWeb,
  });
}
