/*
 * Frames the form for a new plan in the console's screen layout, with the plan list as the default
 * page to go back to. The hook's state is empty, so the template takes only its onSubmit action
 * and hands it to the form unchanged.
 */
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { MembershipCreateForm } from './MembershipCreateForm';
import { useConsoleMembershipCreate } from './useConsoleMembershipCreate';

export function ConsoleMembershipCreateTemplate({ onSubmit }: ViewProps<typeof useConsoleMembershipCreate>) {
  const { t } = useTranslator('consoleMembershipCreate');
  const { routerPages } = useRouter();
  return (
    <ConsoleScreenLayout
      page="ConsoleMembershipCreate"
      margin
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleMembership }}
    >
      <MembershipCreateForm onSubmit={onSubmit} />
    </ConsoleScreenLayout>
  );
}

export const ConsoleMembershipCreateContainer = createContainer(useConsoleMembershipCreate, ConsoleMembershipCreateTemplate);
