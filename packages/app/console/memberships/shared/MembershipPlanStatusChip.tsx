/*
 * Shows whether a plan is published. Only the Active status counts as such; any other, and null,
 * gets the unpublished text and no background colour of its own.
 */
import { MembershipSubscriptionPlanStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleStatusChip } from '../../shell/ConsoleStatusChip';

export function MembershipPlanStatusChip({ status }: { status: MembershipSubscriptionPlanStatus | null }) {
  const { t } = useTranslator('consoleMembershipDetail');
  const isOpen = status === MembershipSubscriptionPlanStatus.Active;
  return (
    <ConsoleStatusChip small bgcolor={isOpen ? 'primary.main' : undefined}>
      {t(isOpen ? 'published' : 'unpublish')}
    </ConsoleStatusChip>
  );
}
