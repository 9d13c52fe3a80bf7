/*
 * Connects a text field to one value of the mission form and gives it the look of a section title.
 */
import { TextInputField } from 'morvel-ui';
import type { ComponentProps } from 'react';
import { type FieldError, get, type Path } from 'react-hook-form';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleMissionForm, MissionFormReturn } from './missionForm';

interface MissionTextFieldProps extends Omit<ComponentProps<typeof TextInputField>, 'form' | 'name' | 't' | 'error'> {
  form: MissionFormReturn;
  name: Path<ConsoleMissionForm>;
}

export function MissionTextField({ form, name, ...field }: MissionTextFieldProps) {
  const { t } = useTranslator('consoleMissionCreate');
  const { t: tCommon } = useTranslator();
  // `get` follows a dotted path such as `content.answer`, which `errors[name]` would not find.
  const error: FieldError | undefined = get(form.formState.errors, name);
  // The order of the spreads matters: a caller's `titleProps` replaces the default as a whole,
  // while `label`, `t` and `error` come last and cannot be overridden.
  return (
    <TextInputField
      {...form.register(name)}
      titleProps={{ variant: 'h5', color: 'text.primary', sx: { pb: 2 } }}
      {...field}
      label={error && tCommon('error')}
      t={t}
      error={error}
    />
  );
}
