/*
 * Draws a small label that sets the plans a fan is a member on apart from the rest, in words and
 * in colour.
 */
import Box from '@mui/material/Box';
import type { MembershipPlanRelationship } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Plans in 'forLeave' or 'stopping' still read as joined. Relationships left out, such as 'upper',
 * fall back to 'non-member'.
 */
const labels = {
  joined: 'joining',
  forLeave: 'joining',
  stopping: 'joining',
  forJoined: 'joinPlanLabel',
} as const;

/** Says in a word whether the fan is a member on a plan. */
export function PlanRelationshipChip({ planRelationship }: { planRelationship: MembershipPlanRelationship }) {
  const { t } = useTranslator('artistMembership');
  const label = planRelationship in labels ? labels[planRelationship as keyof typeof labels] : 'non-member';
  // The colour follows the label, so 'forJoined' has its own word but the grey of a non-member.
  const isMember = label === 'joining';
  return (
    <Box
      component="span"
      sx={{
        flexShrink: 0,
        height: 16,
        px: 2,
        borderRadius: '4px',
        typography: 'caption',
        fontSize: 10,
        lineHeight: '16px',
        bgcolor: isMember ? 'primary.main' : 'grey.100',
        color: isMember ? 'white' : 'text.secondary',
      }}
    >
      {t(label)}
    </Box>
  );
}
