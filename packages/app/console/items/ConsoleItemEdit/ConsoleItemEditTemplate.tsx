/*
 * Shows the item edit screen: a skeleton until the stored record is there, then the form, which
 * fades in. The hook supplies the record, the upload and the actions.
 */
import Box from '@mui/material/Box';
import { Fade } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { FormSkeleton } from '../../shell/FormSkeleton';
import { ConsoleItemEditForm } from './ConsoleItemEditForm';
import { useConsoleItemEdit } from './useConsoleItemEdit';

export function ConsoleItemEditTemplate({ state, ...actions }: ViewProps<typeof useConsoleItemEdit>) {
  const { t } = useTranslator('consoleItemEdit');
  const { routerPages } = useRouter();
  const { record, upload, failure } = state;
  // The form mounts only with a record, so it can read the stored values without checking for
  // them. The actions are spread into it and must include its onSubmit and onLeave.
  return (
    <ConsoleScreenLayout
      page="ConsoleItemEdit"
      disabledScroll
      failure={failure}
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleItems }}
    >
      {record ? (
        <Fade in sx={{ height: '100%' }}>
          <ConsoleItemEditForm record={record} upload={upload} {...actions} />
        </Fade>
      ) : (
        <Box sx={{ px: 5 }}>
          <FormSkeleton />
        </Box>
      )}
    </ConsoleScreenLayout>
  );
}

/**
 * Joins the hook to the template, whose props are typed from that hook.
 */
export const ConsoleItemEditContainer = createContainer(useConsoleItemEdit, ConsoleItemEditTemplate);
