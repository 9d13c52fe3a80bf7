import { Button, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

/** Sends a fan without a card to the place where one is registered. */
export function CardRegisterModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('prepaidPointCharge');
  const { routerPages } = useRouter();
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      disableEnforceFocus
      title={t('CardRegisterModalTitle')}
      content={t('CardRegisterModalDescription')}
      cancelText={t('cancel')}
      buttons={
        <Button size="large" href={routerPages.PaymentDetail} sx={{ minWidth: 212 }}>
          {t('confirmRegisterModal')}
        </Button>
      }
    />
  );
}
