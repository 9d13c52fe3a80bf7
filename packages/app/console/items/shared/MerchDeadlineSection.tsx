/*
 * Lets the artist pick the date until which orders for merch are accepted and keeps it in the
 * form's metadata.
 */
import { DatePickerField } from 'morvel-ui';
import { get, useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { useTranslator } from '~/locales/useTranslator';
import { FormSection } from '../../shell/FormSection';
import type { ItemForm } from './itemForm';

/**
 * One path serves reading, writing and the error. Errors are nested like the values, hence `get`
 * below. A new item starts with null here, which the merch rule treats as missing.
 */
const name = 'metadata.merch.receptionPeriod.endedAt';

export function MerchDeadlineSection({ form }: { form: ItemForm }) {
  const { t } = useTranslator('consoleItemCreate');
  const deadline = useWatch({ control: form.control, name });
  return (
    <FormSection title={t('appDeadlineLabel')} description={t('appDeadlineDesc')}>
      <DatePickerField
        titleProps={{ sx: { display: 'none' } }}
        textFieldProps={{ fullWidth: true, inputProps: { 'aria-label': t('appDeadlineLabel') } }}
        placeholder={t('appDeadlinePlaceholder')}
        value={deadline}
        onChange={(date) => form.setValue(name, date, asUserInput)}
        error={get(form.formState.errors, name)}
      />
    </FormSection>
  );
}
