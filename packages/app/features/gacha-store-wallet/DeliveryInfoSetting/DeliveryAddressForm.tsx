/*
 * Fills a form from the registered delivery record and hands the entered values to the caller's
 * onSubmitSetting. toValues turns the record into form values, field ties each input to its value
 * and its error by one name, and handleSubmit leads to save. There a resolved promise brings the
 * success message, while a rejected one goes to applyServerErrors together with the form.
 */
import { Divider, TextInputField } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { type DeliveryAddressFormValues, deliveryAddressSchema } from './deliveryAddressSchema';
import type { UserDeliveryInfoFragment } from './DeliveryInfoSetting.generated';

interface DeliveryAddressFormProps {
  /** What is registered; null while that isn't known. */
  deliveryInfo: UserDeliveryInfoFragment | null;
  /**
   * Must reject when the record isn't saved, since a resolved promise is what brings up the
   * success message.
   */
  onSubmitSetting: (values: DeliveryAddressFormValues) => Promise<void>;
}

/**
 * Sets the keypad and the pattern but no number type, so a leading zero as in 090 stays as typed.
 */
const digits = { inputMode: 'numeric', pattern: '[0-9]*' } as const;

/**
 * Leaves no key undefined: a record with a name but no address gives the name and five blank
 * address values, and null gives blanks throughout.
 */
const toValues = (info: UserDeliveryInfoFragment | null): DeliveryAddressFormValues => ({
  phoneNumber: info?.phoneNumber ?? '',
  fullName: info?.fullName ?? '',
  postalCode: info?.address?.postalCode ?? '',
  prefecture: info?.address?.prefecture ?? '',
  city: info?.address?.city ?? '',
  line1: info?.address?.line1 ?? '',
  line2: info?.address?.line2 ?? '',
});

export function DeliveryAddressForm({ deliveryInfo, onSubmitSetting }: DeliveryAddressFormProps) {
  const { t, i18n } = useTranslator('deliveryInfoSetting');
  const { showError, showMessage } = useMessage();
  // The record goes in twice: defaultValues fills the first render, and values brings in an answer
  // that comes after it.
  const form = useSchemaForm<DeliveryAddressFormValues>({
    schema: deliveryAddressSchema,
    defaultValues: toValues(deliveryInfo),
    values: toValues(deliveryInfo),
    // On a slow line the record comes after the first letters.
    resetOptions: { keepDirtyValues: true },
  });
  const { register, handleSubmit, formState } = form;
  const { errors } = formState;

  // busy drives the submit button's loading state. The catch stands inside, so a failed save ends
  // here and handleSubmit gets no rejection from onSubmitSetting.
  const [save, busy] = useOneAtATime(async (values: DeliveryAddressFormValues) => {
    try {
      await onSubmitSetting(values);
      showMessage(t('submitSuccess'));
    } catch (error) {
      applyServerErrors(error, form, showError);
    }
  });

  // Elsewhere postal codes may have letters. No field asks for the country.
  const postalCode = i18n.language === 'ja' ? digits : undefined;

  const field = (name: keyof DeliveryAddressFormValues) => ({ t, error: errors[name], ...register(name) });

  return (
    <FormContainer onSubmit={handleSubmit(save)}>
      <TextInputField {...field('phoneNumber')} autoComplete="tel-national" inputProps={digits} />
      <Divider sx={{ mb: 5 }} />
      <TextInputField {...field('fullName')} autoComplete="name" />
      <TextInputField {...field('postalCode')} autoComplete="postal-code" inputProps={postalCode} />
      <TextInputField {...field('prefecture')} autoComplete="address-level1" />
      <TextInputField {...field('city')} autoComplete="address-level2" />
      <TextInputField {...field('line1')} autoComplete="address-line1" />
      <TextInputField {...field('line2')} autoComplete="address-line2" />
      <SubmitButton loading={busy}>{t('submit')}</SubmitButton>
    </FormContainer>
  );
}
