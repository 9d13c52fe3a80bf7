/*
 * Renders a wallet's address as a small button that shows a shortened form and copies the full
 * one. Its click, touch and mouse-down events go no further, so a clickable parent doesn't react
 * to the same tap.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { Icons } from 'morvel-ui';
import type { SyntheticEvent } from 'react';
import { useCopyText } from '~/core/messages/useCopyText';
import { useTranslator } from '~/locales/useTranslator';

interface CryptoWalletAddressProps {
  cryptoWalletAddress: string;
  /** "subtitle1" is the large form. */
  variant?: 'subtitle1' | 'subtitle2';
  color?: string;
}

/**
 * Keeps `0x` with six digits, and the last six: '0xe239cdc5fbe977a8a141B72194D3CF8c41bC5BC6'
 * becomes '0xe239cd...bC5BC6'. An empty address stays empty instead of turning into bare dots.
 */
const shorten = (address: string) => address && `${address.slice(0, 8)}...${address.slice(-6)}`;

/** The card around it may be a button, too. */
const stop = (event: SyntheticEvent) => event.stopPropagation();

/** A wallet's address, shortened. A tap copies the whole one. */
export function CryptoWalletAddress(props: CryptoWalletAddressProps) {
  const { cryptoWalletAddress, variant = 'subtitle2', color = 'text.secondary' } = props;
  const { t } = useTranslator('wallet');
  const copyText = useCopyText();
  return (
    <ButtonBase
      onClick={(event) => {
        stop(event);
        void copyText(cryptoWalletAddress, t('cryptoWalletAddressCopied'));
      }}
      onTouchStart={stop}
      onMouseDown={stop}
      sx={{ gap: 1, typography: variant, color }}
    >
      <span>{shorten(cryptoWalletAddress)}</span>
      <Icons.Copy sx={{ fontSize: variant === 'subtitle1' ? 16 : 12 }} />
    </ButtonBase>
  );
}
