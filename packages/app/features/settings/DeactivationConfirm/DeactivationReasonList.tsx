/*
 * Draws the reasons as radio buttons; the form that uses it holds the chosen value.
 */
import { RadioButtonsGroup } from 'morvel-ui';
import type { ComponentProps } from 'react';
import { useTranslator } from '~/locales/useTranslator';

interface DeactivationReasonListProps extends Pick<ComponentProps<typeof RadioButtonsGroup>, 'value' | 'listItems' | 'error'> {
  name: string;
  setValue: (value: string) => void;
}

/**
 * `name` is also passed as the title, beside the translator, so it must match a text key:
 * 'reasonNumber', for example.
 */
export function DeactivationReasonList({ name, setValue, ...group }: DeactivationReasonListProps) {
  const { t } = useTranslator('deactivationConfirm');
  return (
    <RadioButtonsGroup
      {...group}
      t={t}
      name={name}
      title={name}
      titleProps={{ variant: 'h5', component: 'h2', sx: { pb: 3 } }}
      onChange={setValue}
    />
  );
}
