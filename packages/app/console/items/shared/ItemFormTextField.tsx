import { TextInputField } from 'morvel-ui';
import type { FocusEvent } from 'react';
import { get, type Path } from 'react-hook-form';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleItemForm, ItemForm } from './itemForm';

interface ItemFormTextFieldProps {
  form: ItemForm;
  name: Path<ConsoleItemForm>;
  type?: 'text' | 'textarea' | 'number';
  /** Needed where the visible heading isn't the field's own. */
  'aria-label'?: string;
}

/** Selects the number, so that typing replaces it. In a timeout, since WebKit sets the cursor after the focus event. */
const selectText = ({ target }: FocusEvent<HTMLInputElement>) => void setTimeout(() => target.select());

const inputs = {
  text: {},
  textarea: { multiline: true, rows: 5 },
  // Not `type="number"`: scrolling would change the value, and a text that isn't a number would be read as empty.
  number: { inputProps: { inputMode: 'numeric', onFocus: selectText } },
} as const;

export function ItemFormTextField({ form, name, type = 'text', 'aria-label': label }: ItemFormTextFieldProps) {
  const { t } = useTranslator('consoleItemCreate');
  const field = inputs[type];
  return (
    <TextInputField
      {...form.register(name)}
      {...field}
      {...(label && { inputProps: { ...inputs.number.inputProps, 'aria-label': label } })}
      t={t}
      error={get(form.formState.errors, name)}
      titleProps={label ? { sx: { display: 'none' } } : { variant: 'h5', color: 'text.primary', sx: { pb: 2 } }}
    />
  );
}
