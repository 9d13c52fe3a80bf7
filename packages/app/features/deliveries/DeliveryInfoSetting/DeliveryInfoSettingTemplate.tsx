/*
 * Shows the registered address above the form that changes it. `createContainer` joins the
 * template to `useDeliveryInfoSetting`: its state fills the current value and the form's `record`,
 * and its `onSubmit` becomes the form's `onSubmitSetting`.
 */
import Box from '@mui/material/Box';
import { CurrentValue } from '~/core/forms/CurrentValue';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { DeliveryAddressForm } from './DeliveryAddressForm';
import { useDeliveryInfoSetting } from './useDeliveryInfoSetting';

export function DeliveryInfoSettingTemplate({ state, onSubmit }: ViewProps<typeof useDeliveryInfoSetting>) {
  const { t } = useTranslator('deliveryInfoSetting');
  // Until `user` is there the current value stays blank, so nobody reads "not registered" before
  // that is known.
  const { user, record, failure } = state;
  return (
    <PageFrame page="DeliveryInfoSetting" margin failure={failure} header={{ title: t('title') }}>
      <CurrentValue title={t('label')}>
        {/* An address has two lines; the form must not move when it comes. */}
        <Box component="span" sx={{ display: 'block', minHeight: '3.75em' }}>
          {user && (user.address?.fullAddress ?? t('notRegisteredAddress'))}
        </Box>
      </CurrentValue>
      <DeliveryAddressForm record={record} onSubmitSetting={onSubmit} />
    </PageFrame>
  );
}

export const DeliveryInfoSettingContainer = createContainer(useDeliveryInfoSetting, DeliveryInfoSettingTemplate);
