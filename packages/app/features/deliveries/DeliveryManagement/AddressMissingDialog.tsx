/*
 * Tells the fan that an address is needed before goods can be sent, and offers a button that leads
 * to the address form. The caller holds `open` and has to clear it in `onClose`.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

export function AddressMissingDialog({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('deliveryManagement');
  const { routerPages } = useRouter();
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('addressNotRegisteredTitle')}
      content={t('addressNotRegisteredDescription')}
      cancelText={t('close')}
      buttons={
        <Button size="large" href={routerPages.DeliveryInfoSetting} sx={{ width: 212 }}>
          {t('registerAddress')}
        </Button>
      }
    />
  );
}
