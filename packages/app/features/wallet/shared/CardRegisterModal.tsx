/*
 * Wraps InformationModal for a purchase that lacks a registered card. It keeps no state, so the
 * parent has to close it through `open`.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

/** Asks a fan without a card to register one, and links to that page. */
export function CardRegisterModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('prepaidPointCharge');
  const { routerPages } = useRouter();
  // The button is a link without a call to onClose. disableEnforceFocus lets the focus leave the
  // dialog while it is open.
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
