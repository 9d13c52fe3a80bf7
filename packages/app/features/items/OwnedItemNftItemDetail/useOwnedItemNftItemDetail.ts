/*
 * Loads the copy named by the route's item and serial ids, and supplies the action that issues its
 * NFT. One query brings both the portfolio and the fan's wallet address, so the wallet connection
 * is wired to that query's refetch. The rest flattens the answer into the state that the template
 * and its parts read.
 */
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { NftTokenStatus } from '~/data/types/schema.generated';
import { useConnectWallet } from '~/features/wallet/shared/crypto/useConnectWallet';
import { useTranslator } from '~/locales/useTranslator';
import { MintItemNftDocument, NftTokenDocument } from './OwnedItemNftItemDetail.generated';

export function useOwnedItemNftItemDetail() {
  const { router, routerPages, generatePath } = useRouter();
  const { itemId = '', serialId = '' } = router.query;
  const { t } = useTranslator('nftItemDetail');
  const { t: tCommon } = useTranslator();
  const { showMessage } = useMessage();
  const { isStillActive } = useActiveScreen();
  const answer = useQuery(NftTokenDocument, { variables: { id: itemId } });
  const { data, refetch } = answer;
  const [mint] = useMutation(MintItemNftDocument);

  // The query brings the whole portfolio entry, so the copy is picked out here. Without a match
  // this is undefined, and `getLoadFailure` gets that to judge.
  const serial = data?.portfolio?.serials?.find((held) => held.serialId === serialId);

  // A rejected mint skips the message and the navigation. The message shows even if the fan has
  // left meanwhile, but the push is held back then, so it can't pull them away from another
  // screen.
  const [onIssueNft, issuing] = useAsyncAction(async () => {
    await mint({ variables: { inputs: { itemId, serialId } } });
    showMessage(t('issued'), 'success');
    if (isStillActive()) router.push(generatePath(routerPages.OwnedItemDetail, { itemId }));
  });

  const walletAddress = data?.user?.cryptoWallet?.address;
  const connectWallet = useConnectWallet({
    walletAddress,
    loading: !data,
    // Returns the address from the fresh answer, since `walletAddress` in this closure still has
    // the value of the render that made it.
    refetch: async () => (await refetch()).data?.user?.cryptoWallet?.address,
    connectedText: tCommon('connected'),
  });

  const item = data?.portfolio?.item;
  const nftToken = serial?.nftToken;
  // Only the first chain is used; with no chains, `chain` is undefined and royalty and chain name
  // stay blank in the state.
  const [chain] = item?.nft?.chains ?? [];

  return {
    state: {
      loading: !serial || connectWallet.isRegistering,
      failure: getLoadFailure(answer, serial),
      issuing,
      item: {
        title: item?.title,
        royalty: chain?.royalty,
        chainName: chain?.chainName,
        serialNumber: serial?.formattedSerialNumber,
        tokenId: serial?.tokenId,
      },
      nftToken,
      isConnect: !!walletAddress,
      connectWallet,
      nftActive: nftToken?.status === NftTokenStatus.Completed,
    },
    actions: { onIssueNft },
  };
}

/**
 * Derived from the hook, so a change to the returned state reaches the props of
 * `NftTokenInformation` as a type error.
 */
export type NftItemState = ReturnType<typeof useOwnedItemNftItemDetail>['state'];
