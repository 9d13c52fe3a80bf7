/*
 * Puts the short address, with a link to change it, into a `ConfirmDialog`. The component holds no
 * state: `open` and the callbacks go through in `dialog`, while `applying` and `shortAddress` are
 * used here.
 */
import Typography from '@mui/material/Typography';
import { balancedText, TextLink } from 'morvel-ui';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface ApplyForShippingDialogProps {
  open: boolean;
  onClose: () => void;
  /**
   * Hides the link while the application is being sent, so that the fan can't go off to change the
   * address meanwhile. Hiding by `visibility` keeps the link's space, and the dialog doesn't jump.
   */
  applying: boolean;
  shortAddress: string;
  /**
   * A promise, so that the dialog can wait for the outcome.
   */
  onConfirm: () => Promise<unknown>;
  onRefusal: () => void;
}

/** Asks for confirmation of the address: after the application the goods can't be sent elsewhere. */
export function ApplyForShippingDialog({ applying, shortAddress, ...dialog }: ApplyForShippingDialogProps) {
  const { t } = useTranslator('deliveryManagement');
  const { routerPages } = useRouter();
  return (
    <ConfirmDialog
      {...dialog}
      title={t('applyForShippingTitle')}
      content={
        <>
          <Typography variant="body2" sx={{ ...balancedText }}>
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
      successText={t('applySuccess')}
    />
  );
}
