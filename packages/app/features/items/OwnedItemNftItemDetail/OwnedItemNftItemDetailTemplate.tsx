/*
 * Puts together the screen for one NFT copy: title and facts in the page, the issue button in a
 * bar. The hook's state decides what shows. The bar waits until loading is over and no failure is
 * set, and the wallet prompt appears while no wallet is connected.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ConnectWalletDialogs } from '~/features/wallet/shared/crypto/ConnectWalletDialogs';
import { NftWalletConnectPrompt } from '~/features/wallet/shared/crypto/NftWalletConnectPrompt';
import { useTranslator } from '~/locales/useTranslator';
import { NftCentredLoading } from '../shared/nft/NftCentredLoading';
import { NftIssueBar } from './NftIssueBar';
import { NftTokenInformation } from './NftTokenInformation';
import { useOwnedItemNftItemDetail } from './useOwnedItemNftItemDetail';

/** One copy of an item: its NFT on the blockchain, or a button to issue one. */
export function OwnedItemNftItemDetailTemplate({ state, onIssueNft }: ViewProps<typeof useOwnedItemNftItemDetail>) {
  const { t } = useTranslator('nftItemDetail');
  const { loading, failure, issuing, item, nftToken, isConnect, connectWallet, nftActive } = state;
  // Passes on the status as it is, not just a completed one, so a token still in progress keeps
  // the issue button from being offered again.
  const bar = (
    <>
      {!loading && !failure && (
        <NftIssueBar
          status={nftToken?.status}
          tokenDetailUri={nftToken?.tokenDetailUri ?? ''}
          isConnect={isConnect}
          loading={issuing}
          onIssueNft={onIssueNft}
        />
      )}
    </>
  );
  // The dialogs sit outside the loading switch because `loading` also turns true while a wallet is
  // being registered; inside the switch they would be unmounted midway. The facts get the token
  // only when it is active, as a pending one would already add the owner, issuer and date rows.
  return (
    <TabScreen bar={bar}>
      <PageFrame page="OwnedItemNftItemDetail" margin failure={failure} header={{}}>
        {loading ? (
          <NftCentredLoading />
        ) : (
          <Stack spacing={4} sx={{ py: 4 }}>
            {!isConnect && (
              <NftWalletConnectPrompt
                text={t('walletConnectDescription')}
                connectText={t('connect')}
                onConnect={connectWallet.onOpen}
              />
            )}
            <NftItemTitle nftActive={nftActive} title={item.title} />
            <NftTokenInformation item={item} nftToken={nftActive ? nftToken : undefined} />
          </Stack>
        )}
        <ConnectWalletDialogs connectWallet={connectWallet} />
      </PageFrame>
    </TabScreen>
  );
}

/**
 * `nftActive` is true for a completed token, so the icon is missing while issuing is in progress
 * or has failed.
 */
const NftItemTitle = ({ nftActive, title }: { nftActive: boolean; title?: string }) => (
  <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
    {nftActive && <Icons.Nft filledColor titleAccess="NFT" />}
    <Typography variant="h5" component="h1" sx={{ minWidth: 0, overflowWrap: 'anywhere' }}>
      {title}
    </Typography>
  </Stack>
);

export const OwnedItemNftItemDetailContainer = createContainer(useOwnedItemNftItemDetail, OwnedItemNftItemDetailTemplate);
