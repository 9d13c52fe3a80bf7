/*
 * Offers point packs in a bottom sheet and handles the steps of buying one in dialogs beside it.
 * The parent owns the balance, the packs and the purchase itself; this component keeps the chosen
 * pack and which dialog is open. `choose` opens the question, SpendDialog calls `buy`, and the way
 * `onPurchase` settles decides between completion, closing and another try.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { Button, IconButton, InformationModal, PointDisplay } from 'morvel-ui';
import { getPlatform } from '~/core/device/platform';
import { useMessage } from '~/core/messages/useMessage';
import { BottomSheet } from '~/core/widgets/BottomSheet';
import { isTransportFailure } from '~/data/client/OperationError';
import type { PurchasablePrepaidPointConnectionFragment } from '~/data/documents/fragments/PurchasablePrepaidPointConnection.generated';
import { useTranslator } from '~/locales/useTranslator';
import { CardRegisterModal } from './CardRegisterModal';
import { PointPackCard } from './PointPackCard';
import type { PointPack } from './pointPacks';
import { SpendDialog } from './SpendDialog';

interface PointChargeSheetProps {
  /**
   * Governs the bottom sheet alone. The dialogs follow `asks` and can outlast the sheet while this
   * component stays mounted.
   */
  open: boolean;
  /** The balance. */
  point: number;
  onClose: () => void;
  /**
   * True while a purchase is under way; it keeps the confirm dialog from closing, here and in
   * SpendDialog.
   */
  chargeLoading: boolean;
  /**
   * Must reject when the purchase fails, since `buy` takes every resolved promise as a completed
   * one.
   */
  onPurchase: (pack: PointPack) => Promise<unknown>;
  purchasablePrepaidPoints?: PurchasablePrepaidPointConnectionFragment | null;
  /**
   * Matters on the web alone; on other platforms `choose` goes straight to the confirmation.
   */
  isCardRegistered: boolean;
}

/** Sells points without leaving the screen. */
export function PointChargeSheet(props: PointChargeSheetProps) {
  const { open, point, onClose, chargeLoading, onPurchase, purchasablePrepaidPoints, isCardRegistered } = props;
  const { t } = useTranslator('liveDetail');
  const { showError } = useMessage();
  const [pack, setPack] = useState<PointPack>();
  const [asks, setAsks] = useState<'nothing' | 'confirm' | 'card' | 'completed'>('nothing');
  const stopAsking = () => setAsks('nothing');
  // Fills the dialogs' texts. A pack of 1000 points for 1200 gives { point: 1000, price: 1200 };
  // before the first choice both are 0.
  const amount = { point: pack?.points ?? 0, price: pack?.price ?? 0 };

  function choose(next: PointPack) {
    setPack(next);
    // The card modal takes the place of the confirmation and doesn't lead on to it: closing it
    // sets `asks` to 'nothing', and the fan taps a pack again.
    setAsks(getPlatform() === 'web' && !isCardRegistered ? 'card' : 'confirm');
  }

  // SpendDialog waits for this promise and shows its button as loading meanwhile. Resolving leaves
  // the next dialog to `asks`; rejecting leaves `asks` at 'confirm', so the question stays open.
  async function buy() {
    if (!pack) return;
    try {
      await onPurchase(pack);
      setAsks('completed');
    } catch (error) {
      // Comes before the split below, so the fan is told of the failure whether the dialog closes
      // or stays.
      showError(error);
      // Without an answer the points may have been bought: the fan first looks at his balance.
      if (isTransportFailure(error)) return stopAsking();
      throw error; // the dialog stays for another try
    }
  }

  // The sheet may go away in the middle of a purchase, but the open question must not: it stays
  // until `buy` has an outcome to show. With no purchase running, any open dialog closes together
  // with the sheet.
  function close() {
    if (!chargeLoading) stopAsking();
    onClose();
  }

  return (
    <>
      <BottomSheet open={open} onClose={close} breakpoints={[0, 0.6, 0.9, 1]} initialBreakpoint={0.6}>
        <Stack sx={{ position: 'relative', alignItems: 'center', px: 5, pt: 4 }}>
          <Typography variant="h5" component="h2">
            {t('pointCharge')}
          </Typography>
          <Box sx={{ position: 'absolute', top: 12, right: 16 }}>
            <IconButton.Close size="small" onClick={close} />
          </Box>
          <Typography variant="caption" sx={{ mt: 4 }}>
            {t('pointBalance')}
          </Typography>
          <PointDisplay point={point.toLocaleString('en')} size="large" />
        </Stack>
        <Stack spacing={3} sx={{ p: 5 }}>
          {purchasablePrepaidPoints?.edges.map(({ node }) => (
            <PointPackCard key={node.id} pack={node} onClick={() => choose(node)} />
          ))}
          <Typography variant="caption" sx={{ color: 'text.secondary', textAlign: 'center' }}>
            {t('cancelPurchaseNote')}
          </Typography>
        </Stack>
      </BottomSheet>
      <SpendDialog
        open={asks === 'confirm'}
        onClose={stopAsking}
        title={t('confirmCharge')}
        content={t('confirmChargeDescription', amount)}
        cancelText={t('close')}
        confirmText={t('toBuy')}
        onConfirm={buy}
        busy={chargeLoading}
      />
      <InformationModal
        open={asks === 'completed'}
        onClose={stopAsking}
        disableEnforceFocus
        title={t('purchaseCompleted')}
        content={t('purchaseCompletedDesc', { price: amount.point })}
        buttons={
          <Button size="large" onClick={stopAsking} sx={{ minWidth: 212 }}>
            {t('ok')}
          </Button>
        }
      />
      <CardRegisterModal open={asks === 'card'} onClose={stopAsking} />
    </>
  );
}
