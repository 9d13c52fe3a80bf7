/*
 * Shows the screen for editing an existing post. `useConsolePostEdit` supplies the record, the
 * plans and a possible failure, and its actions are passed on to the form as they are.
 */
import { Fade } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { FormSkeleton } from '../../shell/FormSkeleton';
import { PostEditForm } from './PostEditForm';
import { useConsolePostEdit } from './useConsolePostEdit';

export function ConsolePostEditTemplate({ state, ...actions }: ViewProps<typeof useConsolePostEdit>) {
  const { t } = useTranslator('consolePostEdit');
  const { routerPages } = useRouter();
  const { record, plans, failure } = state;
  // The form is mounted only with a record, so it never has to handle a missing one; until then
  // the skeleton is shown. The `div` gives `Fade` a single DOM element to animate, whatever the
  // form renders.
  return (
    <ConsoleScreenLayout
      page="ConsolePostEdit"
      margin
      failure={failure}
      header={{ title: t('title'), defaultBackPage: routerPages.ConsolePost }}
    >
      {record ? (
        <Fade in>
          <div>
            <PostEditForm record={record} plans={plans} {...actions} />
          </div>
        </Fade>
      ) : (
        <FormSkeleton />
      )}
    </ConsoleScreenLayout>
  );
}

export const ConsolePostEditContainer = createContainer(useConsolePostEdit, ConsolePostEditTemplate);
