/*
 * Shows the account's e-mail address above the fields for a first password; saving and closing are
 * both left to the caller.
 */
import { CurrentValue } from '~/core/forms/CurrentValue';
import { useTranslator } from '~/locales/useTranslator';
import { FirstPasswordFields } from './FirstPasswordFields';

interface WalletPasswordFormProps {
  email?: string;
  onSubmit: (values: { password: string }) => Promise<void>;
  /**
   * Handed on as `onDone`; a caller with nothing to close can leave it out.
   */
  onClose?: () => void;
}

export function WalletPasswordForm({ email, onSubmit, onClose }: WalletPasswordFormProps) {
  const { t } = useTranslator('walletPasswordSettings');
  return (
    <>
      <CurrentValue title={t('currentEmailAddress')}>{email}</CurrentValue>
      <FirstPasswordFields t={t} onSubmit={onSubmit} onDone={onClose} />
    </>
  );
}
