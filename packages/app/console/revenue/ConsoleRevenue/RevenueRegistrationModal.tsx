/*
 * Tells an artist what is still to be registered and links to the pages for it. The texts and the
 * choice of buttons come from `registrationReminder`; the modal itself only keeps whether it is
 * open.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { registrationReminder } from './registrationReminder';

/**
 * Leaves out undefined, so the caller has to check that there is a reminder before rendering this.
 */
type RevenueRegistrationModalProps = NonNullable<ReturnType<typeof registrationReminder>>;

/** Opens when it mounts. A new `key` opens it again, with something new to say. */
export function RevenueRegistrationModal({ texts, asksForBank, asksForBusiness }: RevenueRegistrationModalProps) {
  const { t, i18n } = useTranslator('consoleRevenue');
  const { routerPages } = useRouter();
  // New props alone don't reset this: once dismissed, the modal stays shut through later renders.
  const [open, setOpen] = useState(true);
  const close = () => setOpen(false);
  // One click both follows the button's `href` and closes the modal.
  const buttonProps = { size: 'large', fullWidth: true, onClick: close } as const;
  return (
    <InformationModal
      open={open}
      onClose={close}
      title={t(`${texts}ModalTitle`)}
      content={t(`${texts}ModalContent`)}
      buttons={
        <>
          {asksForBank && (
            <Button {...buttonProps} href={routerPages.ConsoleBankEdit}>
              {t('registerBankButton')}
            </Button>
          )}
          {asksForBusiness && (
            <Button {...buttonProps} href={routerPages.ConsoleBusinessEdit}>
              {t('registerBusinessButton')}
            </Button>
          )}
        </>
      }
      cancelText={i18n.t('cancel')}
    />
  );
}
