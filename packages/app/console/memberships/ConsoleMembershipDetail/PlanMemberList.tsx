/*
 * Lists the members of a plan under a heading with their number. The rows come from the members
 * loaded so far and the number from patronCount, so the number can be higher than the rows on
 * screen. Paging props pass through to InfiniteList.
 */
import Typography from '@mui/material/Typography';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleMembershipDetailQuery } from './ConsoleMembershipDetail.generated';
import { MemberRow, MemberRowSkeleton } from './MemberRow';

interface PlanMemberListProps extends PagedList {
  members: NonNullable<ConsoleMembershipDetailQuery['artistSubscriptionPlan']>['patrons'] | undefined;
  /** Undefined until the first answer. */
  patronCount: number | null | undefined;
}

export function PlanMemberList({ members, patronCount, ...list }: PlanMemberListProps) {
  const { t } = useTranslator('consoleMembershipDetail');
  // The typeof check lets a count of 0 through, which a plain truth check would mishandle. nodes
  // is undefined while members is, and an empty array for a plan without members.
  return (
    <>
      <Typography variant="h5" component="h2" sx={heading}>
        {t('registeredMemberNumber')}
        {typeof patronCount === 'number' && (
          <Typography variant="body2" component="span" sx={{ color: 'text.hint' }}>
            {t('people', { people: patronCount })}
          </Typography>
        )}
      </Typography>
      <InfiniteList
        {...list}
        nodes={members?.edges.map(({ node }) => <MemberRow key={node.user?.id} memberShip={node} />)}
        componentProps={{ spacing: 0 }}
        emptyMessage={t('noMember')}
        loadingComponent={<MemberRowSkeleton count={8} />}
      />
    </>
  );
}

/** On a small phone the count goes to a line of its own. */
const heading = { display: 'flex', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 2, pt: 8, pb: 2 } as const;
