/** Whom a post is for: everybody, members on any plan, or those on the plan with this id. */
export type MembershipAccessPermission = 'allUser' | 'allMember' | (string & {});

export interface AudiencePlan {
  planId: string;
  title: string | null;
}

/** `planId` is undefined unless a plan was chosen. */
export const toAudienceInput = (audience: MembershipAccessPermission) => ({
  isPremium: audience !== 'allUser',
  planId: audience === 'allUser' || audience === 'allMember' ? undefined : audience,
});

/** Empty for a plan that no longer exists: the artist has to choose again. */
export function audienceOf(
  { isPremium, planId }: { isPremium: boolean | null; planId: string | null },
  plans: readonly AudiencePlan[],
): MembershipAccessPermission {
  if (!isPremium) return 'allUser';
  if (!planId) return 'allMember';
  return plans.some((plan) => plan.planId === planId) ? planId : '';
}
