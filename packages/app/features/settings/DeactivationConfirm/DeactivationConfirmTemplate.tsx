/*
 * Puts the deactivation form on its page. createContainer supplies `onSubmit` from
 * useDeactivationConfirm, and the template hands it on unchanged, so the form's values go straight
 * to that hook.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationConfirmForm } from './DeactivationConfirmForm';
import { useDeactivationConfirm } from './useDeactivationConfirm';

export function DeactivationConfirmTemplate({ onSubmit }: ViewProps<typeof useDeactivationConfirm>) {
  const { t } = useTranslator('deactivationConfirm');
  return (
    <PageFrame page="DeactivationConfirm" header={{ title: t('title') }}>
      <DeactivationConfirmForm onSubmit={onSubmit} />
    </PageFrame>
  );
}

export const DeactivationConfirmContainer = createContainer(useDeactivationConfirm, DeactivationConfirmTemplate);
