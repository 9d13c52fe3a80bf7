import { useEffect, useState } from 'react';

/** The balance of a linked wallet; empty while it loads, and if that fails. */
export function useCryptoWalletBalance(address: string | null | undefined) {
  const [read, setRead] = useState({ address, balance: '' });

  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    import('./getCryptoWalletBalance')
      .then(({ getCryptoWalletBalance }) => getCryptoWalletBalance(address))
      .then(
        (balance) => isWanted && setRead({ address, balance }),
        () => undefined,
      );
    return () => {
      isWanted = false;
    };
  }, [address]);

  return read.address === address ? read.balance : '';
}
