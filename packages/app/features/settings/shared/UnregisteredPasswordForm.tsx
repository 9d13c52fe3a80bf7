/*
 * Tells the user that no password is registered yet, shows the fields for a first one below, and
 * gives those fields the way on to the account settings page.
 */
import { CurrentValue } from '~/core/forms/CurrentValue';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { FirstPasswordFields } from './FirstPasswordFields';

export function UnregisteredPasswordForm({ onSubmit }: { onSubmit: (values: { password: string }) => Promise<void> }) {
  const { t } = useTranslator('unregisteredPasswordSettings');
  const { router, routerPages } = useRouter();
  return (
    <>
      <CurrentValue title={t('currentPassword')}>{t('unregistered')}</CurrentValue>
      <FirstPasswordFields t={t} onSubmit={onSubmit} onDone={() => router.push(routerPages.AccountSetting)} />
    </>
  );
}
