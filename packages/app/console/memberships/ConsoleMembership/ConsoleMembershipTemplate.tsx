/*
 * Draws the artist's membership plans, a card for each, with their number beside the title. The
 * hook's state picks what fills the page: a retry prompt after a failed load, two skeletons before
 * the answer, the cards, or a notice when the list is empty.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleRootLayout } from '../../shell/ConsoleScreenLayout';
import { ConsolePlanCard } from '../shared/ConsolePlanCard';
import { NoMembershipPlanNotice } from './NoMembershipPlanNotice';
import { useConsoleMembership } from './useConsoleMembership';

export function ConsoleMembershipTemplate({ state }: ViewProps<typeof useConsoleMembership>) {
  const { t } = useTranslator('consoleMemberShip');
  const { plans, paymentType, failed } = state;
  // 0 before the answer as well as for an empty list, and the title then shows no number. The
  // suffix 's' comes in from 2 plans on.
  const count = plans?.length ?? 0;

  // Undefined plans and an empty list differ here: the first draws skeletons unless the load
  // failed, the second the notice. A patron without an avatar still keeps a place in avatars.
  return (
    <ConsoleRootLayout page="ConsoleMembership" paymentType={paymentType} margin>
      <Typography variant="h3" component="h1" sx={heading}>
        {t('title')}
        {count > 0 && (
          <Typography variant="body2" component="span" sx={{ whiteSpace: 'normal' }}>
            {t('plan', { count, suffix: count > 1 ? 's' : '' })}
          </Typography>
        )}
      </Typography>
      <Stack spacing={5} sx={{ pb: 6 }}>
        {failed && <RetryPrompt />}
        {!plans && !failed && [1, 2].map((key) => <Skeleton key={key} variant="rounded" height={280} />)}
        {plans?.map(({ patrons, patronCount, ...plan }) => (
          <ConsolePlanCard
            key={plan.planId}
            plan={plan}
            detail={{
              planId: plan.planId,
              avatars: (patrons?.edges ?? []).map(({ node }) => node.user?.avatar?.smallUri ?? ''),
              patronCount: patronCount ?? 0,
            }}
          />
        ))}
        {plans?.length === 0 && <NoMembershipPlanNotice />}
      </Stack>
    </ConsoleRootLayout>
  );
}

/** On a small phone the count goes to a line of its own. */
const heading = { display: 'flex', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 1, py: 5 } as const;

export const ConsoleMembershipContainer = createContainer(useConsoleMembership, ConsoleMembershipTemplate);
