/*
 * Shows the wallet linked to the account, or a card for connecting one, together with the dialogs
 * that either may need. useCryptoWallet holds the state: `step` opens the password dialogs or the
 * MetaMask guide, and connectWallet drives ConnectWalletDialogs. The dialogs are rendered beside
 * the card, so they stay mounted while the skeleton replaces it.
 */
import { Button } from 'morvel-ui';
import { CryptoWalletType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConnectWalletDialogs } from '../shared/crypto/ConnectWalletDialogs';
import { WalletConnectCard, WalletCryptoCard } from '../shared/crypto/WalletCard';
import { WalletCardSkeleton } from '../shared/crypto/WalletCardSkeleton';
import { MetaMaskConnectGuideModal } from './MetaMaskConnectGuideModal';
import { type CryptoWalletProps, useCryptoWallet } from './useCryptoWallet';
import { WalletPasswordModals } from './WalletPasswordModals';

/** The wallet for NFTs. Builds without them load nothing of it. */
export function WalletCryptoBlock(props: CryptoWalletProps) {
  // The skeleton shows before the account is loaded and also while a wallet is being registered,
  // which takes the connect button away during that time.
  const { step, setStep, connectWallet, isOpening, onOpen } = useCryptoWallet(props);
  return (
    <>
      {props.account && !connectWallet.isRegistering ? (
        <AccountWallet account={props.account} onConnect={connectWallet.onOpen} isOpening={isOpening} onOpen={onOpen} />
      ) : (
        <WalletCardSkeleton />
      )}
      <ConnectWalletDialogs connectWallet={connectWallet} />
      <WalletPasswordModals step={step} onStep={setStep} />
      <MetaMaskConnectGuideModal open={step === 'guide'} onClose={() => setStep(null)} />
    </>
  );
}

interface AccountWalletProps {
  account: NonNullable<CryptoWalletProps['account']>;
  onConnect: () => void;
  isOpening: boolean;
  onOpen: () => void;
}

function AccountWallet({ account, onConnect, isOpening, onOpen }: AccountWalletProps) {
  const { t } = useTranslator('wallet');
  // Without a linked wallet the empty object leaves both undefined, and the missing address leads
  // to the connect card.
  const { address, walletType } = account.cryptoWallet ?? {};
  if (!address) return <WalletConnectCard description={t('connectWalletDescription')} onConnect={onConnect} />;
  // Only a Web3auth wallet gets the button that opens it.
  return (
    <WalletCryptoCard displayName={account.displayName} walletAddress={address}>
      {walletType === CryptoWalletType.Web3auth && (
        <Button size="large" loading={isOpening} onClick={onOpen} sx={{ width: 244 }}>
          {t('openCryptoWallet')}
        </Button>
      )}
    </WalletCryptoCard>
  );
}
