/*
 * Shows one member of the artist's membership in the console. The hook supplies the membership and
 * a possible failure, the template hands the same membership to the header and the rows, and
 * createContainer joins the two.
 */
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { MemberInfoRows } from './MemberInfoRows';
import { MemberProfileHeader } from './MemberProfileHeader';
import { useConsoleMembershipUser } from './useConsoleMembershipUser';

export function ConsoleMembershipUserTemplate({ state }: ViewProps<typeof useConsoleMembershipUser>) {
  const { routerPages } = useRouter();
  // `membership` is undefined until the query answers; both children then draw their own
  // placeholders, so there is no loading branch here.
  const { membership, failure } = state;
  return (
    <ConsoleScreenLayout
      page="ConsoleMembershipUser"
      margin
      failure={failure}
      header={{ title: membership?.user?.displayName ?? '', defaultBackPage: routerPages.ConsoleMembership }}
    >
      <MemberProfileHeader membership={membership} />
      <MemberInfoRows membership={membership} />
    </ConsoleScreenLayout>
  );
}

export const ConsoleMembershipUserContainer = createContainer(useConsoleMembershipUser, ConsoleMembershipUserTemplate);
