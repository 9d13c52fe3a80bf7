import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import type { ReactNode } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';

interface LinkFormProps<Link extends FieldValues> {
  form: UseFormReturn<Link>;
  onSubmit: (link: Link) => void;
  children: ReactNode;
}

/** The form on which a link is entered, for a dialog. */
export function LinkForm<Link extends FieldValues>({ form, onSubmit, children }: LinkFormProps<Link>) {
  const { t } = useTranslator('consoleMyProfileEdit');
  return (
    <ConsoleForm
      onSubmit={(event) => {
        // Else the profile's form, from which the dialog was opened, would be sent as well.
        event.stopPropagation();
        void form.handleSubmit(onSubmit)(event);
      }}
    >
      <Stack spacing={6} sx={{ px: 5, py: 6 }}>
        {children}
        <Button type="submit" size="large" disabled={!form.formState.isValid} sx={{ alignSelf: 'center', width: 244 }}>
          {t('register')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}
