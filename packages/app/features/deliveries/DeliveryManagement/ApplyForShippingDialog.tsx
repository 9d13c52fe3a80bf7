import Typography from '@mui/material/Typography';
import { fewLines, TextLink } from 'morvel-ui';
import { SpendDialog } from '~/core/forms/SpendDialog';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface ApplyForShippingDialogProps {
  open: boolean;
  onClose: () => void;
  applying: boolean;
  shortAddress: string;
  onApply: () => Promise<void>;
}

/** The last look at the address: goods that were applied for can't be sent elsewhere. */
export function ApplyForShippingDialog({ open, onClose, applying, shortAddress, onApply }: ApplyForShippingDialogProps) {
  const { t } = useTranslator('deliveryManagement');
  const { routerPages } = useRouter();
  return (
    <SpendDialog
      open={open}
      onClose={onClose}
      title={t('applyForShippingTitle')}
      content={
        <>
          <Typography variant="body2" sx={{ ...fewLines }}>
            {t('applyForShippingDescription')}
          </Typography>
          <Typography variant="caption" component="p" sx={{ pt: 5, color: 'text.secondary' }}>
            {t('shippingAddress')}
          </Typography>
          <Typography variant="body2" sx={{ pb: 7 }}>
            <span>{shortAddress}</span>
            <br />
            <TextLink href={routerPages.DeliveryInfoSetting} sx={{ visibility: applying ? 'hidden' : undefined }}>
              {t('changeAddress')}
            </TextLink>
          </Typography>
        </>
      }
      cancelText={t('close')}
      confirmText={t('apply')}
      onConfirm={onApply}
    />
  );
}
