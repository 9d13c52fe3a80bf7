/*
 * Lets the artist choose how long a ticket stays valid: half a year, a year or without limit. The
 * form stores "without limit" as null, while the list uses a text value for it, so the component
 * translates in both directions.
 */
import { Select } from 'morvel-ui';
import { get, useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { TicketExpirationTerm } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { FormSection } from '../../shell/FormSection';
import type { ItemForm } from './itemForm';

const name = 'metadata.ticket.expirationTerm';
/**
 * Exists only inside the list. It must not reach the form, where the rule for the term accepts any
 * text and would let it pass: picking it stores null, and a null or undefined term is shown as it.
 */
const unlimited = 'unlimited';

export function TicketExpirationSection({ form }: { form: ItemForm }) {
  const { t } = useTranslator('consoleItemCreate');
  const term = useWatch({ control: form.control, name });
  const error: { message?: string } | undefined = get(form.formState.errors, name);
  return (
    <FormSection title={t('expirationDateLabel')} description={t('expirationDateDesc')}>
      <Select
        aria-label={t('expirationDateLabel')}
        formControlProps={{ fullWidth: true }}
        listItems={[
          { value: unlimited, label: t('unlimited') },
          { value: TicketExpirationTerm.Halfyear, label: t('6months') },
          { value: TicketExpirationTerm.Oneyear, label: t('1year') },
        ]}
        placeholder={t('metadata.ticket.expiredAtPlaceholder')}
        value={term ?? unlimited}
        onChange={(value) => form.setValue(name, value === unlimited ? null : (value as TicketExpirationTerm), asUserInput)}
        error={!!error}
        helperText={error?.message}
      />
    </FormSection>
  );
}
