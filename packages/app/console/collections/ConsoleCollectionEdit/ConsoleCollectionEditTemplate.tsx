/*
 * Lays out the screen for editing a collection and joins it to its hook. The template shows a
 * skeleton until state holds a record, then fades the form in. The form mounts only at that point,
 * so it has stored values from its first render.
 */
import Box from '@mui/material/Box';
import { Fade } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { FormSkeleton } from '../../shell/FormSkeleton';
import { CollectionEditForm } from './CollectionEditForm';
import { useConsoleCollectionEdit } from './useConsoleCollectionEdit';

/**
 * Whatever stands beside state, here onSubmit and onLeave, is spread onto the form, so the names
 * in the hook have to match the form's props.
 */
export function ConsoleCollectionEditTemplate({ state, ...actions }: ViewProps<typeof useConsoleCollectionEdit>) {
  const { t } = useTranslator('consoleCollectionEdit');
  const { routerPages } = useRouter();
  const { record, upload, failure } = state;
  return (
    <ConsoleScreenLayout
      page="ConsoleCollectionEdit"
      disabledScroll
      failure={failure}
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleCollections }}
    >
      {record ? (
        <Fade in sx={{ height: '100%' }}>
          <CollectionEditForm record={record} upload={upload} {...actions} />
        </Fade>
      ) : (
        <Box sx={{ px: 5 }}>
          <FormSkeleton />
        </Box>
      )}
    </ConsoleScreenLayout>
  );
}

export const ConsoleCollectionEditContainer = createContainer(useConsoleCollectionEdit, ConsoleCollectionEditTemplate);
