/*
 * Shows the artist's crypto wallet page: a skeleton while loading, the wallet's card when an
 * address is known, otherwise a card that offers to connect one. That card only calls `onOpen`;
 * `connectWallet` from the hook is shared with the dialogs, and its registration turns the
 * skeleton back on.
 */
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ConnectWalletDialogs } from '~/features/wallet/shared/crypto/ConnectWalletDialogs';
import { WalletConnectCard, WalletCryptoCard } from '~/features/wallet/shared/crypto/WalletCard';
import { WalletCardSkeleton } from '~/features/wallet/shared/crypto/WalletCardSkeleton';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { useConsoleCryptocurrencyWallet } from './useConsoleCryptocurrencyWallet';

/** The wallet with which the artist signs for NFTs. */
export function ConsoleCryptocurrencyWalletTemplate({ state }: ViewProps<typeof useConsoleCryptocurrencyWallet>) {
  const { t } = useTranslator('wallet');
  const { routerPages } = useRouter();
  // `walletAddress` is an empty string without a wallet, which selects the connect card.
  const { loading, failure, cryptoWallet, connectWallet } = state;
  // The dialogs sit outside the three-way choice, so they stay mounted while registering swaps the
  // card for the skeleton.
  return (
    <ConsoleScreenLayout
      page="ConsoleCryptocurrencyWallet"
      failure={failure}
      header={{ title: t('connectWallet'), defaultBackPage: routerPages.ConsoleAccountSetting }}
    >
      {loading ? (
        <WalletCardSkeleton />
      ) : cryptoWallet.walletAddress ? (
        <WalletCryptoCard {...cryptoWallet} />
      ) : (
        <WalletConnectCard description={t('artistConnectWalletDescription')} onConnect={connectWallet.onOpen} />
      )}
      <ConnectWalletDialogs connectWallet={connectWallet} />
    </ConsoleScreenLayout>
  );
}

export const ConsoleCryptocurrencyWalletContainer = createContainer(
  useConsoleCryptocurrencyWallet,
  ConsoleCryptocurrencyWalletTemplate,
);
