/*
 * Draws a bottom drawer in which the user picks a wallet to link, or cancels. It keeps no state:
 * `open` and `connecting` come from the caller, and a choice goes back through `onConnectWallet`
 * as a wallet type. While `connecting` is true, the rows, the help button and the cancel button
 * are disabled together. The row that creates a wallet is there only on the web, the MetaMask row
 * on each platform.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, IconButton, MenuDrawer } from 'morvel-ui';
import type { ReactNode } from 'react';
import { getPlatform } from '~/core/device/platform';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import { StorageImage } from '~/core/widgets/StorageImage';
import { CryptoWalletType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

interface CryptoWalletConnectSheetProps {
  open: boolean;
  /**
   * The drawer gets `undefined` in its place while a wallet is being linked, so dismissing the
   * sheet can't call this halfway through.
   */
  onClose: () => void;
  /** A wallet is being linked: nothing else can be chosen. */
  connecting: boolean;
  /**
   * A choice doesn't close the sheet by itself; that takes a change of `open` by the caller.
   */
  onConnectWallet: (kind: CryptoWalletType) => void;
}

/** Offers the wallets that can be linked. */
export function CryptoWalletConnectSheet({ open, onClose, connecting, onConnectWallet }: CryptoWalletConnectSheetProps) {
  const { t } = useTranslator('wallet');
  const help = useExternalLink(helpPageUrl('createCryptoWallet'));
  return (
    <MenuDrawer
      anchor="bottom"
      open={open}
      onClose={connecting ? undefined : onClose}
      sx={aboveDialogs}
      slotProps={{ paper: { 'aria-label': t('connectWallet'), sx: sheet } }}
    >
      <Typography variant="subtitle1" component="p" sx={lines}>
        {t('nftConnectDescription')}
      </Typography>
      <Typography variant="caption" component="p" sx={{ ...lines, color: 'error.main' }}>
        {t('nftConnectNote')}
      </Typography>
      {/* The service's page can't redirect back into the phone app. */}
      {getPlatform() === 'web' && (
        <WalletRow action={t('create')} disabled={connecting} onChoose={() => onConnectWallet(CryptoWalletType.Web3auth)}>
          {t('createCryptWalletInApp')}
          <IconButton.Help size="small" disabled={connecting} {...help} />
        </WalletRow>
      )}
      <WalletRow action={t('toConnect')} disabled={connecting} onChoose={() => onConnectWallet(CryptoWalletType.Metamask)}>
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
  /** What the button says. */
  action: string;
  disabled: boolean;
  onChoose: () => void;
  children: ReactNode;
}

/**
 * The row as a whole isn't clickable, because its children may include a button of their own, such
 * as the help button. Only the button at its end calls `onChoose`.
 */
const WalletRow = ({ action, disabled, onChoose, children }: WalletRowProps) => (
  <Stack direction="row" spacing={3} sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
    <Stack direction="row" sx={{ alignItems: 'center', gap: 2, typography: 'subtitle1' }}>
      {children}
    </Stack>
    <Button disabled={disabled} onClick={onChoose}>
      {action}
    </Button>
  </Stack>
);

/**
 * The key is looked up in the theme. By default MUI puts drawers at 1200 and modals at 1300, so on
 * a drawer's usual layer the sheet would open behind a dialog.
 */
const aboveDialogs = { zIndex: 'modal' } as const;

const sheet = { maxWidth: 600, mx: 'auto', p: 6, gap: 4, borderRadius: '12px 12px 0 0' } as const;

/**
 * `pre-line` keeps the line breaks inside a translated text, which HTML would otherwise collapse
 * into spaces.
 */
const lines = { textAlign: 'center', whiteSpace: 'pre-line', textWrap: 'balance' } as const;
