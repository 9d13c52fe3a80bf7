/*
 * Tells the fan that a charge is complete and how many points the pack had. The button and the
 * modal's own way of closing both call `onClose`; the caller holds the open state.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { PointPack } from '../shared/pointPacks';

export function PointChargeCompleteModal({ open, pack, onClose }: { open: boolean; pack?: PointPack; onClose: () => void }) {
  const { t } = useTranslator('prepaidPointCharge');
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('completeCharge')}
      content={t('completeChargeDescription', { point: pack?.points })}
      buttons={
        <Button size="large" onClick={onClose} sx={{ minWidth: 212 }}>
          OK
        </Button>
      }
    />
  );
}
