/*
 * Leads the fan through two dialogs: an explanation, then the form for a first password on top of
 * it. The parent owns `step`; this component only asks for 'password' or null through onStep,
 * while 'passwordRequired' is set from outside. Closing either dialog sets the step to null, which
 * closes both.
 */
import { Button, InformationModal, Modal } from 'morvel-ui';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { OverlayPage } from '~/core/frame/OverlayPage';
import { PasswordSettingTemplate } from '~/features/settings/shared/PasswordSettingTemplate';
import { useFirstPassword } from '~/features/settings/shared/useFirstPassword';
import { useTranslator } from '~/locales/useTranslator';

interface WalletPasswordModalsProps {
  /**
   * Wider than what onStep sends: another step, such as 'guide', leaves both dialogs closed.
   */
  step: string | null;
  onStep: (step: 'password' | null) => void;
}

/**
 * Fills the template's other two submit callbacks; only onSubmitWalletPassword is given work here.
 */
const doNothing = async () => {};

/** For fans who sign in with Twitter or Apple alone: explains that MetaMask needs a password, and lets them set one. */
export function WalletPasswordModals({ step, onStep }: WalletPasswordModalsProps) {
  const { t } = useTranslator('wallet');
  const { user } = useCurrentUser();
  const isSetting = step === 'password';
  const setFirstPassword = useFirstPassword({ isFormOpen: isSetting, noEmailText: t('unregisteredEmail') });
  const close = () => onStep(null);
  // The explanation is open during 'password' too, so it stays behind the form instead of closing
  // as the form appears.
  return (
    <>
      <InformationModal
        open={step === 'passwordRequired' || isSetting}
        onClose={close}
        title={t('passwordRequireModalTitle')}
        content={t('passwordRequireModalContent')}
        cancelText={t('close')}
        buttons={
          <Button size="large" onClick={() => onStep('password')} sx={{ minWidth: 212 }}>
            {t('toSetting')}
          </Button>
        }
      />
      <Modal bare open={isSetting} onClose={close} aria-label={t('passwordRequireModalTitle')}>
        <OverlayPage>
          <PasswordSettingTemplate
            state={{ hasPassword: false, forWallet: true, email: user?.email ?? undefined }}
            onSubmit={doNothing}
            onSubmitUnregisteredPassword={doNothing}
            onSubmitWalletPassword={setFirstPassword}
            onClose={close}
          />
        </OverlayPage>
      </Modal>
    </>
  );
}
