/*
 * Shows the fields for a phone number, a name and an address, and hands what was typed to the
 * caller. `useSaveForm` gets the schema, empty defaults and the loaded `record`, and gives back
 * the form with its `submit`. A submit goes through `save`, which awaits `onSubmitSetting` and
 * then shows a message.
 */
import { Divider, TextInputField } from 'morvel-ui';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useSaveForm } from '~/core/forms/useSaveForm';
import type { StoredRecord } from '~/core/forms/useStoredRecord';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { type DeliveryAddressFormValues, deliveryAddressSchema, toDeliveryAddress } from './deliveryAddressSchema';

interface DeliveryAddressFormProps {
  /** The registered address, as soon as it is loaded. */
  record: StoredRecord<DeliveryAddressFormValues> | undefined;
  /**
   * Must reject when saving fails, because resolving leads to the success message.
   */
  onSubmitSetting: (values: DeliveryAddressFormValues) => Promise<void>;
}

/**
 * Asks for a digit keypad while the value stays a string, so a leading zero is kept.
 */
const digits = { inputMode: 'numeric', pattern: '[0-9]*' } as const;

export function DeliveryAddressForm({ record, onSubmitSetting }: DeliveryAddressFormProps) {
  const { t, i18n } = useTranslator('deliveryInfoSetting');
  const { showMessage } = useMessage();
  const { form, saving, submit } = useSaveForm<DeliveryAddressFormValues>({
    schema: deliveryAddressSchema,
    defaultValues: toDeliveryAddress(),
    record,
    staysOpen: true,
    async save(values) {
      // A rejection skips the message below and passes on to `useSaveForm`.
      await onSubmitSetting(values);
      // The schema lets no blank `line1` through, so an empty one means that no address was
      // registered before.
      showMessage(t(record?.stored.line1 ? 'changeSuccess' : 'submitSuccess'));
    },
  });
  const { register, formState } = form;
  const { errors } = formState;

  // Outside Japan postal codes may have letters. No field asks for the country, so the language decides.
  const postalCode = i18n.language === 'ja' ? digits : undefined;

  // One name ties an input to its value and its error.
  const field = (name: keyof DeliveryAddressFormValues) => ({ t, error: errors[name], ...register(name) });

  return (
    <FormContainer onSubmit={submit}>
      <TextInputField {...field('phoneNumber')} autoComplete="tel-national" inputProps={digits} />
      <Divider sx={{ mb: 5 }} />
      <TextInputField {...field('fullName')} autoComplete="name" />
      <TextInputField {...field('postalCode')} autoComplete="postal-code" inputProps={postalCode} />
      <TextInputField {...field('prefecture')} autoComplete="address-level1" />
      <TextInputField {...field('city')} autoComplete="address-level2" />
      <TextInputField {...field('line1')} autoComplete="address-line1" />
      <TextInputField {...field('line2')} autoComplete="address-line2" />
      <SubmitButton loading={saving}>{t('submit')}</SubmitButton>
    </FormContainer>
  );
}
