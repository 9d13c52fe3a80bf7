/*
 * Connects a text input to one field of the collection form, including its error.
 */
import { TextInputField } from 'morvel-ui';
import type { ComponentProps } from 'react';
import { get, type Path } from 'react-hook-form';
import { useTranslator } from '~/locales/useTranslator';
import type { CollectionForm, CollectionFormReturn } from './collectionForm';

interface CollectionTextFieldProps extends Omit<ComponentProps<typeof TextInputField>, 'form' | 'name' | 't' | 'error'> {
  form: CollectionFormReturn;
  name: Path<CollectionForm>;
}

/**
 * The order of the props matters: callers may replace titleProps, as the royalty field does to
 * hide its title, but not t or error. The get call resolves nested names such as
 * nft.chains.0.royalty.
 */
export function CollectionTextField({ form, name, ...field }: CollectionTextFieldProps) {
  const { t } = useTranslator('consoleCollectionCreate');
  return (
    <TextInputField
      {...form.register(name)}
      titleProps={{ variant: 'h5', color: 'text.primary', sx: { pb: 2 } }}
      {...field}
      t={t}
      error={get(form.formState.errors, name)}
    />
  );
}
