/*
 * Shows the logo of a card's brand in a box of fixed size, so the text beside it stays in place
 * with or without a logo. The file name is the brand without its blanks: "American Express" leads
 * to `AmericanExpress_logo.png`.
 */
import Box from '@mui/material/Box';
import { useState } from 'react';
import { StorageImage } from '~/core/widgets/StorageImage';

/** Some brands have no logo; the space stays empty then. */
export function CardBrandLogo({ brand }: { brand?: string | null }) {
  // Set from the first `brand` only, and never reset after a failed image. The parent therefore
  // gives a `key` per brand, which starts afresh.
  const [isMissing, setIsMissing] = useState(!brand);
  return (
    <Box sx={{ flexShrink: 0, width: 40, height: 32 }}>
      {!isMissing && (
        <StorageImage
          target="common"
          src={`images/creditcard/${brand?.replace(/\s/g, '')}_logo.png`}
          alt={brand ?? ''}
          width={40}
          height={32}
          onError={() => setIsMissing(true)}
        />
      )}
    </Box>
  );
}
