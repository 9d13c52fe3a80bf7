/*
 * Renders the console's profile edit screen: a layout with title, back target and failure, and
 * inside it a skeleton until the stored record has arrived, then the form. The container at the
 * end pairs the hook with this template, which gets the hook's state as one prop and its actions
 * as separate ones.
 */
import { Fade } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { FormSkeleton } from '../../shell/FormSkeleton';
import { ConsoleMyProfileForm } from './ConsoleMyProfileForm';
import { useConsoleMyProfileEdit } from './useConsoleMyProfileEdit';

export function ConsoleMyProfileEditTemplate({ state, ...actions }: ViewProps<typeof useConsoleMyProfileEdit>) {
  const { t } = useTranslator('consoleMyProfileEdit');
  const { routerPages } = useRouter();
  // What stays in rest, the avatar's URL and the sending flag, goes on to the form, while failure
  // belongs to the layout.
  const { record, failure, ...rest } = state;
  return (
    <ConsoleScreenLayout
      page="ConsoleMyProfileEdit"
      margin
      failure={failure}
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleAccountSetting }}
    >
      {record ? (
        <Fade in>
          <div>
            <ConsoleMyProfileForm record={record} {...rest} {...actions} />
          </div>
        </Fade>
      ) : (
        <FormSkeleton />
      )}
    </ConsoleScreenLayout>
  );
}

export const ConsoleMyProfileEditContainer = createContainer(useConsoleMyProfileEdit, ConsoleMyProfileEditTemplate);
