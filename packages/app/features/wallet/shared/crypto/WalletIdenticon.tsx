import Box from '@mui/material/Box';
import { useEffect, useRef } from 'react';

const diameter = 20;

/** A small round image generated from a wallet's address, by which its owner recognises it. */
export function WalletIdenticon({ walletAddress }: { walletAddress: string }) {
  const box = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (!walletAddress) return;
    import('@metamask/jazzicon').then(
      ({ default: createIcon }) =>
        box.current?.replaceChildren(createIcon(diameter, Number.parseInt(walletAddress.slice(2, 10), 16))),
      () => undefined,
    );
  }, [walletAddress]);

  return <Box ref={box} aria-hidden sx={{ width: diameter, height: diameter }} />;
}
