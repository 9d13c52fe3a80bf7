/*
 * Offers the packs in a bottom sheet below the balance, and carries a purchase through its
 * dialogs. The parent owns both `open` and the purchase state. A tap on a pack calls
 * buyPoints.onChoose, and `dialog` then selects the confirmation, the completion or the request
 * for a card. These dialogs stand beside the sheet, not inside it, and close through
 * buyPoints.onClose, which is separate from the sheet's own onClose.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, IconButton, InformationModal, PointDisplay } from 'morvel-ui';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { BottomSheet } from '~/core/widgets/BottomSheet';
import type { PurchasablePrepaidPointConnectionFragment } from '~/data/documents/fragments/PurchasablePrepaidPointConnection.generated';
import { useTranslator } from '~/locales/useTranslator';
import { CardRegisterModal } from './CardRegisterModal';
import { PointPackCard } from './PointPackCard';
import type { BuyPoints } from './useBuyPoints';

interface PointChargeSheetProps {
  open: boolean;
  onClose: () => void;
  /** The balance. */
  point: number;
  /**
   * Without it the sheet still opens, with the balance and the note but no packs.
   */
  purchasablePrepaidPoints?: PurchasablePrepaidPointConnectionFragment | null;
  /**
   * Handed to buyPoints.onChoose along with the pack; a tap isn't blocked here when it is false.
   */
  isCardRegistered: boolean;
  /**
   * Held by the parent, so the state of a purchase outlasts the closing of the sheet.
   */
  buyPoints: BuyPoints;
}

/** Sells points without leaving the screen. */
export function PointChargeSheet(props: PointChargeSheetProps) {
  const { open, onClose, point, purchasablePrepaidPoints, isCardRegistered, buyPoints } = props;
  const { t } = useTranslator('liveDetail');
  const { pack, dialog } = buyPoints;
  // The dialogs' texts are built on each render, even while no pack is chosen; the zeros give them
  // numbers until then. A pack of 500 points for 600 yen gives { point: 500, price: 600 }.
  const amount = { point: pack?.points ?? 0, price: pack?.price ?? 0 };

  // Only the confirmation also depends on `open`, so it disappears with the sheet. The completion
  // and the request for a card follow `dialog` alone and can still show after the sheet was
  // closed.
  return (
    <>
      <BottomSheet
        name={t('pointCharge')}
        open={open}
        onClose={onClose}
        breakpoints={[0, 0.6, 0.9, 1]}
        initialBreakpoint={0.6}
        handle
      >
        <Stack sx={{ position: 'relative', alignItems: 'center', px: 5, pt: 6 }}>
          <Typography variant="h5" component="h2">
            {t('pointCharge')}
          </Typography>
          <Box sx={{ position: 'absolute', top: 20, right: 16 }}>
            <IconButton.Close size="small" onClick={onClose} />
          </Box>
          <Typography variant="caption" sx={{ mt: 4 }}>
            {t('pointBalance')}
          </Typography>
          <PointDisplay point={point.toLocaleString('en')} size="large" />
        </Stack>
        <Stack spacing={3} sx={{ p: 5 }}>
          {purchasablePrepaidPoints?.edges.map(({ node }) => (
            <PointPackCard key={node.id} pack={node} onClick={() => buyPoints.onChoose(node, isCardRegistered)} />
          ))}
          <Typography variant="caption" sx={{ color: 'text.secondary', textAlign: 'center' }}>
            {t('cancelPurchaseNote')}
          </Typography>
        </Stack>
      </BottomSheet>
      <ConfirmDialog
        open={open && dialog === 'confirm'}
        onClose={buyPoints.onClose}
        title={t('confirmCharge')}
        content={t('confirmChargeDescription', amount)}
        cancelText={t('close')}
        confirmText={t('toBuy')}
        onConfirm={buyPoints.onBuy}
        staysOpenOnRefusal
      />
      <InformationModal
        open={dialog === 'completed'}
        onClose={buyPoints.onClose}
        disableEnforceFocus
        title={t('purchaseCompleted')}
        content={t('purchaseCompletedDesc', { price: amount.point })}
        buttons={
          <Button size="large" onClick={buyPoints.onClose} sx={{ minWidth: 212 }}>
            {t('ok')}
          </Button>
        }
      />
      <CardRegisterModal open={dialog === 'cardMissing'} onClose={buyPoints.onClose} />
    </>
  );
}
