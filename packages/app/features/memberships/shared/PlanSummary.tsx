/*
 * Lays out what the card of an offered plan and the card of an existing membership have in common.
 * It only displays what it is given; buttons and notes are left to the card around it.
 */
import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { styleMixins } from '~/core/theme/styleMixins';
import type { MembershipPlanRelationship } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { PlanRelationshipChip } from './PlanRelationshipChip';

interface PlanSummaryProps {
  /**
   * Null leaves the title or the content blank, whereas a missing amount is shown as 0.
   */
  title: string | null | undefined;
  /** In yen a month. */
  amount: number | null | undefined;
  content: string | null | undefined;
  /**
   * `MembershipCard` passes just 'joined' or 'unjoined', by the expiry; `MembershipPlanCard`
   * passes on the plan's own value.
   */
  planRelationship: MembershipPlanRelationship;
}

/** The title, price and benefits of a plan, and whether the fan has it. */
export function PlanSummary({ title, amount, content, planRelationship }: PlanSummaryProps) {
  // These texts come from 'artistMembership' on the management screen too, although the card
  // around them there uses 'membership'.
  const { t } = useTranslator('artistMembership');
  return (
    <>
      <Typography variant="h5" component="h3" sx={styleMixins.lineCamp(2)}>
        {title}
      </Typography>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', mt: 1 }}>
        <Typography variant="body2" sx={{ color: 'text.secondary' }}>
          {t('monthlyFee')}
        </Typography>
        <Typography variant="subtitle1" component="p" sx={{ flex: 1 }}>
          {t('circle', { number: amount ?? 0 })}
        </Typography>
        <PlanRelationshipChip planRelationship={planRelationship} />
      </Stack>
      <Divider sx={{ my: 4 }} />
      <Typography variant="body2">{content}</Typography>
    </>
  );
}
