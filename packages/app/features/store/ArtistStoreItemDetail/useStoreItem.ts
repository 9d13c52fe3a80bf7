/*
 * Loads a store item together with what depends on the fan: point balance, wallet and copies
 * owned. Fans and guests have separate queries for the item, and the login state picks the one
 * that runs and is read. The results are merged into one object, from which useBuyItem takes the
 * item, the purse, hasItem and refetch.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useHasFreshPrices } from '~/core/forms/useHasFreshPrices';
import { useMessage } from '~/core/messages/useMessage';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { HasItemUserItemDetailDocument } from '~/data/documents/HasItemUserItemDetail.generated';
import { useConnectWallet } from '~/features/wallet/shared/crypto/useConnectWallet';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistStoreItemDetailDocument, ArtistStoreItemDetailForGuestDocument } from './ArtistStoreItemDetail.generated';

/** The item on sale, and the fan's data that decides whether they can buy it. */
export function useStoreItem(itemId: string) {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { t } = useTranslator();
  const variables = { id: itemId };
  // The two skip conditions are opposites, so just one of these queries is active at a time.
  // Logging in switches from the guest's to the fan's.
  const asFan = useQuery(ArtistStoreItemDetailDocument, { variables, skip: !user, onError: showError });
  const asGuest = useQuery(ArtistStoreItemDetailForGuestDocument, { variables, skip: !!user, onError: showError });
  // Has no error handler: without an answer, hasItem below is simply false.
  const holding = useQuery(HasItemUserItemDetailDocument, { variables: { itemId, userId: user?.uid }, skip: !user });
  const isPriceKnown = useHasFreshPrices(asFan);

  const answer = user ? asFan : asGuest;
  const item = answer.data?.item;
  const { prepaidPointBalance: balance, user: viewer } = asFan.data ?? {};
  const walletAddress = viewer?.cryptoWallet?.address;
  const connectWallet = useConnectWallet({
    walletAddress,
    loading: !viewer,
    // Reads the address from the new answer, because walletAddress above still holds the value
    // from the render that created this function.
    refetch: async () => (await asFan.refetch()).data?.user?.cryptoWallet?.address,
    connectedText: t('connected'),
  });
  // Here loading means that there is no item, which is also the case after a failed request;
  // failure has to be looked at as well. Missing balance data counts as 0 points, so isKnown tells
  // a real balance from one that hasn't arrived.
  return {
    item,
    loading: !item,
    failure: getLoadFailure(answer, item),
    refetch: asFan.refetch,
    hasItem: !!holding.data?.portfolio,
    hasWallet: !!walletAddress,
    connectWallet,
    purse: {
      /** For guests there is no balance to wait for: the button asks them to log in. */
      isKnown: !user || isPriceKnown,
      point: balance?.balance ?? 0,
      formattedPoint: balance?.formattedPrepaidPointBarance ?? '',
      prepaidPointId: balance?.prepaidPointId ?? '',
    },
  };
}

export type StoreItem = ReturnType<typeof useStoreItem>;
