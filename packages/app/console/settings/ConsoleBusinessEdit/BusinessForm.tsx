import Stack from '@mui/material/Stack';
import type { ChangeEvent } from 'react';
import { useWatch } from 'react-hook-form';
import { Button, DatePickerField, MaskedInputField, RadioButtonsGroup, TextInputField } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { asTyped } from '~/core/forms/asTyped';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import type { ViewProps } from '~/core/screen/createContainer';
import { emptyBusiness, setInputBusiness } from '~/core/storage/deviceStorage';
import { Gender } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { FormSection } from '../../shell/FormSection';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { digitsOf } from '../shared/digits';
import { submitFilled } from '../shared/submitFilled';
import {
  addressFields,
  type BusinessField,
  type BusinessFormValues,
  businessRules,
  nameFields,
  toFormPath,
} from './businessFields';
import { useKeepBusinessDraft } from './useBusinessDraft';
import type { useConsoleBusinessEdit } from './useConsoleBusinessEdit';
import { type FoundPlace, usePostalCodeLookup } from './usePostalCodeLookup';

type Actions = Omit<ViewProps<typeof useConsoleBusinessEdit>, 'state'>;

/** Replaces what is registered. It begins with what the artist has typed before, never with the registered record. */
export function BusinessForm({ draft, onSubmit, onGetAddressInfoByCode }: Actions & { draft: BusinessFormValues }) {
  const { t } = useTranslator('consoleBusinessEdit');
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<BusinessFormValues>({ schema: businessRules, defaultValues: draft });
  const { register, setValue, control, formState, getValues } = form;
  const { errors, isValid } = formState;
  const [gender, birthday] = useWatch({ control, name: ['gender', 'birthday'] });
  useKeepBusinessDraft(getValues);

  const lookup = usePostalCodeLookup(draft.postalCode, onGetAddressInfoByCode, (place: FoundPlace) => {
    const found = { town: place.address3, city: place.address2, state: place.address1 };
    for (const [name, text] of Object.entries(found) as [keyof typeof found, string | undefined][])
      if (text) setValue(name, text, { ...asTyped, shouldTouch: true });
  });

  const [save, saving] = useOneAtATime(async (values: BusinessFormValues) => {
    await onSubmit(values);
    lookup.forget();
    form.reset(emptyBusiness);
    void setInputBusiness(emptyBusiness);
    showMessage(t('registerSuccess'), 'success');
  });
  const tellFailure = (error: unknown) => applyServerErrors(error, form, showError, toFormPath);

  const field = (name: BusinessField) => ({ ...register(name), t, error: errors[name] });
  const text = (name: BusinessField) => (
    <div key={name}>
      <TextInputField {...field(name)} />
    </div>
  );
  const postalCode = field('postalCode');

  return (
    <ConsoleForm onSubmit={submitFilled(form, (values) => save(values).catch(tellFailure))}>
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
              onChange={(chosen) => setValue('gender', chosen, asTyped)}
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
              value={birthday}
              onChange={(day) => setValue('birthday', day ?? '', asTyped)}
              error={errors.birthday}
              textFieldProps={{ fullWidth: true }}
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
                {...postalCode}
                mask="0000000"
                placeholder={t('postalCodePlaceholder')}
                onChange={(event: ChangeEvent<HTMLInputElement>) => {
                  void postalCode.onChange(event);
                  lookup.follow(digitsOf(event.target.value));
                }}
              />
            </div>
            {addressFields.map(text)}
          </Stack>
        </FormSection>
        <Button type="submit" size="large" loading={saving} disabled={!isValid} sx={{ alignSelf: 'center', width: 244 }}>
          {t('submit')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}
