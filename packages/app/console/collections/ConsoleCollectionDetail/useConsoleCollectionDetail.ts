/*
 * Gathers the state and actions for the screen of one collection. The id in the URL selects the
 * query, and paging, adding items and connecting the wallet all build on its answer. The
 * collection may be shown while still partial, so the values derived from it have to cope with
 * fields that are undefined. Once last is set, that copy replaces the answer.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useGoBackAfterDelete } from '~/core/router/useGoBackAfterDelete';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { useConnectWallet } from '~/features/wallet/shared/crypto/useConnectWallet';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleCollectionDetailDocument, type ConsoleCollectionDetailQuery } from './ConsoleCollectionDetail.generated';
import { RemoveCollectionDocument } from './RemoveCollection.generated';
import { useAddItem } from './useAddItem';

type WholeCollection = NonNullable<ConsoleCollectionDetailQuery['collection']>;

/** A collection that may still be incomplete: the list has loaded most of its fields, and the rest follows. */
export type ConsoleCollection = Partial<WholeCollection> & Pick<WholeCollection, 'id' | 'title'>;

export function useConsoleCollectionDetail() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const { collectionId: id = '' } = router.query;
  const { t } = useTranslator('consoleCollectionDetail');
  const [remove] = useMutation(RemoveCollectionDocument);
  const { last, goBackAfter } = useGoBackAfterDelete<ConsoleCollection>();

  // Partial data lets fields already in the cache show before the server has answered. With last
  // set the query is skipped, so a removed collection is not asked for again.
  const answer = useQuery(ConsoleCollectionDetailDocument, {
    variables: { id },
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
    skip: !!last,
  });
  // The cast admits what returnPartialData brings about: fields can be missing at run time
  // although the generated type promises them.
  const known = (answer.data as { collection?: ConsoleCollection | null } | undefined)?.collection;
  // The cache may know no more than the id, from an item of the collection. Then the screen waits.
  const collection = last ?? (known?.title !== undefined && known.status !== undefined ? known : undefined);
  const { list } = usePages(answer, () => collection?.collectionItems, { variables: { id } });
  const { onAddItem, addingItem } = useAddItem({ id, isNft: !!collection?.nft });
  // Undefined as long as the field has not arrived, which keeps useConnectWallet loading and
  // hasWallet undefined. Null is an answer: there is no wallet, and hasWallet is false.
  const wallet = collection?.artist?.cryptoWallet;
  const connectWallet = useConnectWallet({
    isArtist: true,
    walletAddress: wallet?.address,
    loading: wallet === undefined,
    // Runs the whole query again and picks the address out of the new answer.
    refetch: async () => (await answer.refetch()).data?.collection?.artist?.cryptoWallet?.address,
    connectedText: t('connectedWallet'),
    createsAtOnce: true,
    staysOpen: true,
  });

  return {
    state: {
      artistId: user?.uid ?? '',
      collection,
      list,
      failure: getLoadFailure(answer, collection),
      addingItem,
      /** Undefined: not known yet. */
      hasWallet: wallet === undefined ? undefined : !!wallet?.address,
      connectWallet,
    },
    actions: {
      onAddItem,
      // The deletion is already under way when goBackAfter receives its promise, together with the
      // collection as it was last shown.
      onRemove: () => goBackAfter(remove({ variables: { id } }), collection, routerPages.ConsoleCollections),
    },
  };
}
