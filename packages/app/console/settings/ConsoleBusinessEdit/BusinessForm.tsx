/*
 * Collects the artist's personal data and address, starting from a stored draft, and sends them
 * through `onSubmit`. Typed values flow into one react-hook-form instance, either by `register`
 * or, for gender and birthday, by `setValue`. A complete postal code starts a lookup that fills in
 * part of the address. Leaving the page stores the values as a draft, while a successful submit
 * empties both the form and the draft.
 */
import Stack from '@mui/material/Stack';
import { Button, DatePickerField, MaskedInputField, RadioButtonsGroup, TextInputField } from 'morvel-ui';
import { type RegisterOptions, useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { useResetAfterSubmit } from '~/core/forms/useResetAfterSubmit';
import { useMessage } from '~/core/messages/useMessage';
import type { ViewProps } from '~/core/screen/createContainer';
import { emptyBusiness, setInputBusiness } from '~/core/storage/deviceStorage';
import { Gender } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { FormSection } from '../../shell/FormSection';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { digitsOf } from '../shared/digits';
import {
  addressFields,
  type BusinessField,
  type BusinessFormValues,
  businessRules,
  nameFields,
  toFormPath,
} from './businessFields';
import { usePersistBusinessDraft } from './useBusinessDraft';
import type { useConsoleBusinessEdit } from './useConsoleBusinessEdit';
import { type FoundPlace, usePostalCodeLookup } from './usePostalCodeLookup';

/** The `autocomplete` attributes of the fields that the browser can fill in. */
const autoCompleteNames: Partial<Record<BusinessField, string>> = {
  lastNameKanji: 'family-name',
  firstNameKanji: 'given-name',
  birthday: 'bday',
  phone: 'tel-national',
  postalCode: 'postal-code',
  state: 'address-level1',
  city: 'address-level2',
  town: 'address-level3',
  line1: 'address-line1',
  line2: 'address-line2',
};

/**
 * The view's props without `state`, which leaves `onSubmit` and `onGetAddressInfoByCode`.
 */
type Actions = Omit<ViewProps<typeof useConsoleBusinessEdit>, 'state'>;

/** Replaces the registered data. It starts with what the artist typed on an earlier visit, never with the registered data. */
export function BusinessForm({ draft, onSubmit, onGetAddressInfoByCode }: Actions & { draft: BusinessFormValues }) {
  const { t } = useTranslator('consoleBusinessEdit');
  const { showMessage } = useMessage();
  const { form, submit, button } = useSaveFormWhenValid<BusinessFormValues>({
    schema: businessRules,
    defaultValues: draft,
    staysOpen: true,
    // Uses `lookup` and `sent`, both declared below; they are assigned by the time a submit can
    // call this.
    async save(values) {
      // A rejected mutation ends the function here, so form and draft keep what was typed.
      await onSubmit(values);
      // Drops a pending lookup before the form is emptied; otherwise a late answer would write a
      // town, city and state into the blank fields.
      lookup.reset();
      sent.resetForm(emptyBusiness);
      // Clears the stored draft too, so that an earlier one can't come back on the next visit.
      void setInputBusiness(emptyBusiness);
      showMessage(t('registerSuccess'), 'success');
    },
    toFormPath,
  });
  const sent = useResetAfterSubmit(form);
  const { register, setValue, control, formState, getValues } = form;
  const { errors } = formState;
  // These two inputs are controlled and have no `register`, so the form has to re-render when
  // their values change.
  const [gender, birthday] = useWatch({ control, name: ['gender', 'birthday'] });
  // Passes the getter, not the values, so that what is stored is read at the moment of leaving.
  usePersistBusinessDraft(getValues);

  // Starting from the draft's code keeps a restored code from being looked up again, which would
  // overwrite an address the artist had corrected.
  const lookup = usePostalCodeLookup(draft.postalCode, onGetAddressInfoByCode, (place: FoundPlace) => {
    // A place with address1 `東京都` and address2 `渋谷区` sets `state` and `city`; without address3 the
    // town stays as typed.
    const found = { town: place.address3, city: place.address2, state: place.address1 };
    for (const [name, text] of Object.entries(found) as [keyof typeof found, string | undefined][])
      if (text) setValue(name, text, { ...asUserInput, shouldTouch: true });
  });

  const field = (name: BusinessField, options?: RegisterOptions<BusinessFormValues>) => ({
    ...register(name, options),
    t,
    error: errors[name],
    autoComplete: autoCompleteNames[name],
  });
  // Handed straight to `map`, which also passes an index. It takes only the name, whereas `field`
  // would receive that index as its options.
  const text = (name: BusinessField) => (
    <div key={name}>
      <TextInputField {...field(name)} />
    </div>
  );

  return (
    <ConsoleForm onSubmit={submit}>
      <Stack spacing={8}>
        <FormSection title={t('personInChargeInformation')}>
          <Stack spacing={2}>
            {nameFields.map(text)}
            <RadioButtonsGroup
              title="gender"
              t={t}
              row
              name="gender"
              value={gender}
              onChange={(chosen) => setValue('gender', chosen, asUserInput)}
              listItems={[
                { value: Gender.Male, label: t('male') },
                { value: Gender.Female, label: t('woman') },
              ]}
              error={errors.gender}
            />
            <DatePickerField
              title={t('birthdayTitle')}
              placeholder="1999/09/09"
              openTo="year"
              disableFuture
              value={birthday}
              onChange={(day) => setValue('birthday', day ?? '', asUserInput)}
              error={errors.birthday}
              textFieldProps={{ fullWidth: true, autoComplete: autoCompleteNames.birthday }}
            />
            <div>
              <MaskedInputField {...field('phone')} mask="00000000000" placeholder={t('phonePlaceholder')} />
            </div>
          </Stack>
        </FormSection>
        <FormSection title={t('address')}>
          <Stack spacing={2}>
            <div>
              <MaskedInputField
                {...field('postalCode', { onChange: ({ target }) => lookup.onChange(digitsOf(target.value)) })}
                mask="0000000"
                placeholder={t('postalCodePlaceholder')}
              />
            </div>
            {addressFields.map(text)}
          </Stack>
        </FormSection>
        <Button {...button} size="large" disabled={sent.isJustSent} sx={{ alignSelf: 'center', width: 244 }}>
          {t('submit')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}
