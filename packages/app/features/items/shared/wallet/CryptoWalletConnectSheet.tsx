/*
 * Draws a sheet at the bottom of the screen with an explanation, a row for MetaMask and a cancel
 * button. It keeps no state: the caller decides whether it is open, and a press on a row goes back
 * through `onConnectWallet` with the kind of that wallet. Closing after a choice is up to the
 * caller as well.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { Button, MenuDrawer } from 'morvel-ui';
import { StorageImage } from '~/core/widgets/StorageImage';
import { CryptoWalletType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

interface CryptoWalletConnectSheetProps {
  open: boolean;
  onClose: () => void;
  /** A wallet is being linked: nothing else can be chosen. */
  connecting: boolean;
  onConnectWallet: (kind: CryptoWalletType) => void;
}

/** Offers the wallets that can be linked. */
export function CryptoWalletConnectSheet({ open, onClose, connecting, onConnectWallet }: CryptoWalletConnectSheetProps) {
  const { t } = useTranslator('wallet');
  // Shared by the wallet rows, so that a row added later is also disabled while a wallet is being
  // linked.
  const row = { disabled: connecting, onChoose: onConnectWallet };
  return (
    <MenuDrawer
      anchor="bottom"
      open={open}
      onClose={onClose}
      sx={aboveDialogs}
      slotProps={{ paper: { 'aria-label': t('connectWallet'), sx: sheet } }}
    >
      <Typography variant="subtitle1" component="p" sx={lines}>
        {t('nftConnectDescription')}
      </Typography>
      <Typography variant="caption" component="p" sx={{ ...lines, color: 'error.main' }}>
        {t('nftConnectNote')}
      </Typography>
      <WalletRow {...row} kind={CryptoWalletType.Metamask} action={t('toConnect')}>
        <StorageImage target="common" src="images/nft/metaMask.png" alt="" width={35} height={35} />
        MetaMask
      </WalletRow>
      <Button variant="text" color="primary" fullWidth disabled={connecting} onClick={onClose}>
        {t('cancel')}
      </Button>
    </MenuDrawer>
  );
}

interface WalletRowProps {
  kind: CryptoWalletType;
  /** What the button says. */
  action: string;
  disabled: boolean;
  onChoose: (kind: CryptoWalletType) => void;
  children: ReactNode;
}

/**
 * The children are the picture and name on the left. The button reports the row's own `kind`, so
 * the parent can give one callback to all rows.
 */
const WalletRow = ({ kind, action, disabled, onChoose, children }: WalletRowProps) => (
  <Stack direction="row" spacing={3} sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
    <Stack direction="row" spacing={3} sx={{ alignItems: 'center', typography: 'subtitle1' }}>
      {children}
    </Stack>
    <Button disabled={disabled} onClick={() => onChoose(kind)}>
      {action}
    </Button>
  </Stack>
);

/**
 * In MUI's theme a drawer lies below a modal; this theme key lifts the sheet to the level of
 * dialogs, so it can be opened from one.
 */
const aboveDialogs = { zIndex: 'modal' } as const;

/**
 * On a screen wider than 600 pixels the automatic margins centre the sheet. Only the upper corners
 * are round, because the lower edge meets the screen.
 */
const sheet = { maxWidth: 600, mx: 'auto', p: 6, gap: 4, borderRadius: '12px 12px 0 0' } as const;

/**
 * `pre-line` keeps the line breaks written in the translations, which HTML would otherwise fold
 * into spaces.
 */
const lines = { textAlign: 'center', whiteSpace: 'pre-line', textWrap: 'balance' } as const;
