import { Button, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { registrationReminder } from './registrationReminder';

type RevenueRegistrationModalProps = NonNullable<ReturnType<typeof registrationReminder>>;

/** Opens once. To open it again with something new to say, give it another key. */
export function RevenueRegistrationModal({ texts, asksForBank, asksForBusiness }: RevenueRegistrationModalProps) {
  const { t, i18n } = useTranslator('consoleRevenue');
  const { routerPages } = useRouter();
  const [open, setOpen] = useState(true);
  const close = () => setOpen(false);
  const way = { size: 'large', fullWidth: true, onClick: close } as const;
  return (
    <InformationModal
      open={open}
      onClose={close}
      title={t(`${texts}ModalTitle`)}
      content={t(`${texts}ModalContent`)}
      buttons={
        <>
          {asksForBank && (
            <Button {...way} href={routerPages.ConsoleBankEdit}>
              {t('registerBankButton')}
            </Button>
          )}
          {asksForBusiness && (
            <Button {...way} href={routerPages.ConsoleBusinessEdit}>
              {t('registerBusinessButton')}
            </Button>
          )}
        </>
      }
      cancelText={i18n.t('cancel')}
    />
  );
}
