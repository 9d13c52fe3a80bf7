/*
 * Shows one plan as a card and its members below. The card and the member count come from the plan
 * itself, the rows and their paging from the paged list that the same hook returns.
 */
import Skeleton from '@mui/material/Skeleton';
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { ConsolePlanCard } from '../shared/ConsolePlanCard';
import { PlanMemberList } from './PlanMemberList';
import { useConsoleMembershipDetail } from './useConsoleMembershipDetail';

/** A plan of the artist's membership, and its members. */
export function ConsoleMembershipDetailTemplate({ state }: ViewProps<typeof useConsoleMembershipDetail>) {
  const { t } = useTranslator('consoleMembershipDetail');
  const { routerPages } = useRouter();
  const { plan, members, list, failure } = state;
  // Until the plan is there, a skeleton holds the card's place and the member list is drawn
  // without a count. The card gets no detail here, unlike in the plan list, where it also receives
  // avatars and a patron count.
  return (
    <ConsoleScreenLayout
      page="ConsoleMembershipDetail"
      margin
      failure={failure}
      header={{ title: plan?.title ?? '', defaultBackPage: routerPages.ConsoleMembership }}
    >
      <Typography variant="h5" component="h2" sx={{ pt: 6, pb: 4 }}>
        {t('membershipDetails')}
      </Typography>
      {plan ? <ConsolePlanCard plan={plan} /> : <Skeleton variant="rounded" height={240} />}
      <PlanMemberList members={members} patronCount={plan?.patronCount} {...list} />
    </ConsoleScreenLayout>
  );
}

export const ConsoleMembershipDetailContainer = createContainer(useConsoleMembershipDetail, ConsoleMembershipDetailTemplate);
