import { choosePerPlatform } from '~/core/device/platform';
import { publicOrigin } from '~/core/links/publicOrigin';

interface SoldPlan {
  appstore?: { productId: string | null } | null;
  playstore?: { productId: string | null } | null;
}

/** A membership as the API has it. The products beside `plans` are those of its first plan. */
interface Offer extends SoldPlan {
  plans?: readonly SoldPlan[] | null;
}

/** A plan's product in this phone's store; null in a browser. */
export const getStoreProduct = ({ appstore, playstore }: SoldPlan) =>
  choosePerPlatform({ ios: appstore, android: playstore, web: null });

/** The host of the site where fans can join if their phone's store sells none of the plans; otherwise empty. */
export function getStoreFallbackHost(subscription: Offer | null | undefined) {
  const isSoldHere = choosePerPlatform({ ios: false, android: false, web: true }) || subscription?.plans?.some(getStoreProduct);
  return isSoldHere ? '' : new URL(publicOrigin).host;
}
