import Box from '@mui/material/Box';
import { useEffect, useRef } from 'react';

const diameter = 20;

/** A small round picture by which its owner knows a wallet again: always the same for one address. */
export function WalletIdenticon({ walletAddress }: { walletAddress: string }) {
  const box = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (!walletAddress) return;
    import('@metamask/jazzicon').then(
      ({ default: draw }) => box.current?.replaceChildren(draw(diameter, Number.parseInt(walletAddress.slice(2, 10), 16))),
      () => undefined,
    );
  }, [walletAddress]);

  return <Box ref={box} aria-hidden sx={{ width: diameter, height: diameter }} />;
}
