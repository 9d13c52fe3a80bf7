/*
 * Frames the form for editing a plan in the console's layout. The form is mounted only when the
 * hook has a record, and a skeleton stands there until then. The hook's actions reach the form by
 * spreading, so their names must match its props.
 */
import { Fade } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { FormSkeleton } from '../../shell/FormSkeleton';
import { MembershipEditForm } from './MembershipEditForm';
import { useConsoleMembershipEdit } from './useConsoleMembershipEdit';

export function ConsoleMembershipEditTemplate({ state, ...actions }: ViewProps<typeof useConsoleMembershipEdit>) {
  const { t } = useTranslator('consoleMembershipEdit');
  const { routerPages } = useRouter();
  const { record, failure } = state;
  // The div gives Fade a plain element to work on; MembershipEditForm itself accepts neither a ref
  // nor a style.
  return (
    <ConsoleScreenLayout
      page="ConsoleMembershipEdit"
      margin
      failure={failure}
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleMembership }}
    >
      {record ? (
        <Fade in>
          <div>
            <MembershipEditForm record={record} {...actions} />
          </div>
        </Fade>
      ) : (
        <FormSkeleton />
      )}
    </ConsoleScreenLayout>
  );
}

export const ConsoleMembershipEditContainer = createContainer(useConsoleMembershipEdit, ConsoleMembershipEditTemplate);
