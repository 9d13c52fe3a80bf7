/*
 * Shows one delivery with its item, its deadline and, below, either the progress of the
 * application or the button to apply. The card sends nothing itself: a press hands the whole
 * delivery to `onApply`, and the parent decides what follows. `isOver` disables the button once
 * the deadline has passed; an item without a deadline can still be applied for.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, ItemImageArea, SerialNumber } from 'morvel-ui';
import type { ReactNode } from 'react';
import { DateUtil } from '~/data/dates/DateUtil';
import { DeliveryStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import type { DeliveryItemBoxFragment } from './DeliveryManagement.generated';
import { DeliveryStatusStepper } from './DeliveryStatusStepper';

interface DeliveryItemCardProps {
  delivery: DeliveryItemBoxFragment;
  /**
   * Leaves out the serial number even when the delivery has one.
   */
  hideSerial: boolean;
  onApply: (delivery: DeliveryItemBoxFragment) => void;
}

/** The deadline is shown without its seconds, so its whole minute counts. */
const isOver = (endedAt: number | null | undefined) => !!endedAt && DateUtil.format(endedAt) < DateUtil.now();

export function DeliveryItemCard({ delivery, hideSerial, onApply }: DeliveryItemCardProps) {
  const { t } = useTranslator('deliveryManagement');
  // `formattedAppliedAt`, not `status`, decides between progress and button. `status` just picks
  // the step: `Shipped` gives 1, anything else 0. The address shown with the progress is the
  // delivery's own `deliveryInfo`, not the one that the user has now.
  const { item, itemSerial, status, formattedAppliedAt, deliveryInfo } = delivery;
  // False or undefined when there is nothing to show, and React renders neither.
  const serialNumber = !hideSerial && itemSerial?.formattedSerialNumber;
  return (
    <Card sx={{ p: 5, borderRadius: 1 }}>
      <Stack direction="row" spacing={4}>
        <Stack spacing={2} sx={{ flex: 1, minWidth: 0, overflowWrap: 'anywhere' }}>
          <Typography variant="subtitle1" component="h2">
            {item?.title}
          </Typography>
          {serialNumber && <SerialNumber label={serialNumber} />}
          <Typography variant="body2">{item?.description}</Typography>
          <Typography variant="caption" component="p">
            <Caption>{t('applicationDeadLine')}</Caption> {item?.receptionPeriod?.formattedEndedAt}
          </Typography>
        </Stack>
        <ItemImageArea size="small" alignItems="flex-start" src={item?.thumbnail?.front?.smallUri ?? ''} alt="" />
      </Stack>
      {formattedAppliedAt ? (
        <Stack spacing={4} sx={{ pt: 5 }}>
          <DeliveryStatusStepper activeStep={status === DeliveryStatus.Shipped ? 1 : 0} />
          <Typography variant="body2">
            <Caption>{t('applicationDate')}</Caption>
            {`\n${formattedAppliedAt}`}
          </Typography>
          <Typography variant="body2">
            <Caption>{t('shippingAddress')}</Caption>
            {`\n${deliveryInfo?.address?.fullAddress ?? ''}`}
          </Typography>
        </Stack>
      ) : (
        <Stack sx={{ alignItems: 'center', pt: 5 }}>
          <Button disabled={isOver(item?.receptionPeriod?.endedAt)} onClick={() => onApply(delivery)} sx={{ minWidth: 130 }}>
            {t('btnApply')}
          </Button>
        </Stack>
      )}
    </Card>
  );
}

/**
 * Typography renders this variant as a span, so the caption can stand inside another paragraph.
 */
function Caption({ children }: { children: ReactNode }) {
  return (
    <Typography variant="caption" sx={{ color: 'text.secondary' }}>
      {children}
    </Typography>
  );
}
