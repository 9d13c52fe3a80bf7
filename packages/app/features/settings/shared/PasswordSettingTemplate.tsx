import { IconButton } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { useTranslator } from '~/locales/useTranslator';
import { type PasswordChange, PasswordChangeForm } from './PasswordChangeForm';
import { UnregisteredPasswordForm } from './UnregisteredPasswordForm';
import { WalletPasswordForm } from './WalletPasswordForm';

type Submit<Values> = (values: Values) => Promise<void>;

interface PasswordSettingTemplateProps {
  state: {
    hasPassword: boolean;
    /** Shows the wallet's form, which sets the account's first password: the wallet can't be used without one. */
    forWallet: boolean;
    /** Shown above the wallet's form. */
    email?: string;
  };
  onSubmit: Submit<PasswordChange>;
  onSubmitUnregisteredPassword: Submit<{ password: string }>;
  onSubmitWalletPassword: Submit<{ password: string }>;
  /** Closes the dialog that shows this page; without it, the header has a back button. */
  onClose?: () => void;
}

export function PasswordSettingTemplate(props: PasswordSettingTemplateProps) {
  const { state, onSubmit, onSubmitUnregisteredPassword, onSubmitWalletPassword, onClose } = props;
  const { t } = useTranslator('passwordSettings');
  const closeOrBack = onClose ? { back: false, left: <IconButton.Close edge="start" onClick={onClose} /> } : { back: true };

  return (
    <PageFrame page="PasswordSetting" margin header={{ title: t('title'), ...closeOrBack }}>
      {state.forWallet ? (
        <WalletPasswordForm email={state.email} onSubmit={onSubmitWalletPassword} onClose={onClose} />
      ) : state.hasPassword ? (
        <PasswordChangeForm onSubmit={onSubmit} />
      ) : (
        <UnregisteredPasswordForm onSubmit={onSubmitUnregisteredPassword} />
      )}
    </PageFrame>
  );
}
