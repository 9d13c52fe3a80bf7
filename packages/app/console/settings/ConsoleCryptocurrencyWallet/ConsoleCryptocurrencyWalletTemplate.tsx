import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConnectWalletDialogs } from '../../../features/items/shared/wallet/ConnectWalletDialogs';
import { WalletConnectCard, WalletCryptoCard } from '../../../features/items/shared/wallet/WalletCard';
import { WalletCardSkeleton } from '../../../features/items/shared/wallet/WalletCardSkeleton';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { useConsoleCryptocurrencyWallet } from './useConsoleCryptocurrencyWallet';

/** The wallet with which the artist signs for NFTs. */
export function ConsoleCryptocurrencyWalletTemplate({ state }: ViewProps<typeof useConsoleCryptocurrencyWallet>) {
  const { t } = useTranslator('wallet');
  const { loading, failure, cryptoWallet, connectWallet } = state;
  return (
    <ConsoleScreenLayout page="ConsoleCryptocurrencyWallet" failure={failure} header={{ title: t('connectWallet') }}>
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
