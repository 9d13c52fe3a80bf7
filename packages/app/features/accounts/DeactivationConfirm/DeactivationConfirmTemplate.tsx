/*
 * Frames the form that asks for the farewell and hands it the hook's `onSubmit`. The hook's state
 * is empty, so it isn't taken here. A deletion that failed while the account still exists rejects
 * back to the form.
 */
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { AccountPage } from '../shared/AccountPage';
import { DeactivationConfirmForm } from './DeactivationConfirmForm';
import type { useDeactivationConfirm } from './useDeactivationConfirm';

export function DeactivationConfirmTemplate({ onSubmit }: ViewProps<typeof useDeactivationConfirm>) {
  const { t } = useTranslator('deactivationConfirm');
  return (
    <AccountPage page="DeactivationConfirm" header={{ title: t('title') }}>
      <DeactivationConfirmForm onSubmit={onSubmit} />
    </AccountPage>
  );
}
