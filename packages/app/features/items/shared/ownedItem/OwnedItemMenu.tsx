/*
 * Offers further actions on an owned item in a drawer: changing its protection, opening its NFT
 * page, or cancelling. Each of the first two rows depends on a setting of the app as well as on
 * the props, so the list can be empty and leave just the cancel row. Changing the protection is
 * asynchronous and closes the drawer once it succeeds, while the NFT row is a plain link.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Divider, Icons, MenuDrawer, MenuListItem } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { hasNftScreens } from '../nft/NftMark';

interface OwnedItemMenuProps {
  open: boolean;
  onClose: () => void;
  itemId: string;
  isUserProtected: boolean;
  /**
   * Not enough by itself for the NFT row, which needs `hasNftScreens` as well.
   */
  issuableNft: boolean;
  /**
   * Without it, the protection row is left out even where the trade module is on.
   */
  onClickProtectUserItem?: () => Promise<unknown>;
}

const { modules } = EnvironmentConfig;
const row = { minHeight: { xs: 52, md: 52 } };

export function OwnedItemMenu({
  open,
  onClose,
  itemId,
  isUserProtected,
  issuableNft,
  onClickProtectUserItem,
}: OwnedItemMenuProps) {
  const { t } = useTranslator('ownedItemDetail');
  const { showError } = useMessage();
  const { routerPages, generatePath } = useRouter();
  // `onClose` follows the awaited call, so a failure leaves the drawer open for another try. The
  // error is caught and shown here and doesn't reach `useAsyncAction`. Meanwhile `protecting`
  // disables the row, so that a second tap doesn't send the change twice.
  const [protect, protecting] = useAsyncAction(async () => {
    try {
      await onClickProtectUserItem?.();
      onClose();
    } catch (error) {
      showError(error);
    }
  });

  return (
    <MenuDrawer open={open} onClose={onClose} slotProps={{ paper: { 'aria-label': t('select') } }}>
      <Typography variant="h6" component="h2" sx={{ py: 4, textAlign: 'center' }}>
        {t('select')}
      </Typography>
      <Divider />
      <Box component="ul" sx={{ m: 0, p: 0, listStyle: 'none' }}>
        {modules.trade && onClickProtectUserItem && (
          <MenuListItem
            icon={<Icons.Protect />}
            title={t(isUserProtected ? 'protectLabel' : 'unprotectLabel')}
            disabled={protecting}
            onClick={() => protect()}
            sx={row}
          />
        )}
        {hasNftScreens && issuableNft && (
          <MenuListItem
            icon={<Icons.Nft />}
            title={t('nftLabel')}
            href={generatePath(routerPages.OwnedItemNftItems, { itemId })}
            sx={row}
          />
        )}
      </Box>
      <Divider />
      <MenuListItem title={t('cancel')} onClick={onClose} primaryTypographyProps={{ sx: { textAlign: 'center' } }} sx={row} />
    </MenuDrawer>
  );
}
