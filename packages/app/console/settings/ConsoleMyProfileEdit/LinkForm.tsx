import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import type { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';

interface LinkFormProps extends Pick<ReturnType<typeof useSaveFormWhenValid>, 'submit' | 'button'> {
  children: ReactNode;
}

/** The form of a dialog that adds a link. */
export function LinkForm({ submit, button, children }: LinkFormProps) {
  const { t } = useTranslator('consoleMyProfileEdit');
  return (
    <ConsoleForm
      onSubmit={(event) => {
        // Else the profile's form, from which the dialog was opened, would be sent as well.
        event.stopPropagation();
        void submit(event);
      }}
    >
      <Stack spacing={6} sx={{ px: 5, py: 6 }}>
        {children}
        <Button {...button} size="large" sx={{ alignSelf: 'center', width: 244 }}>
          {t('add')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}
