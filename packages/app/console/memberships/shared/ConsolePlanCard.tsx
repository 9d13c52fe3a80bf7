/*
 * Shows a membership plan as a card with its title, status, monthly fee and explanation. With
 * `detail`, a last row is added that shows some members and links to the plan's own screen;
 * without it the card ends after the explanation. The caller supplies the plan and the row's data,
 * so nothing is loaded here.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, TextLink } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleMembershipDetailFragment } from './ConsoleMembership.generated';
import { MembershipPlanStatusChip } from './MembershipPlanStatusChip';

interface ConsolePlanCardProps {
  plan: ConsoleMembershipDetailFragment;
  /** Adds a link to the plan's members, with the avatars of a few of them. */
  detail?: PlanDetailRowProps;
}

/**
 * `detail` is spread into the row as it is, so its planId is what the link uses, not an id taken
 * from `plan`. A plan without a title also leaves the section without an aria-label.
 */
export function ConsolePlanCard({ plan, detail }: ConsolePlanCardProps) {
  const { t } = useTranslator('consoleMembershipDetail');
  return (
    <Card component="section" aria-label={plan.title ?? undefined} elevation={0} sx={card}>
      <Stack direction="row" spacing={3} sx={{ alignItems: 'center', justifyContent: 'space-between', p: 4, bgcolor: 'grey.50' }}>
        <Typography variant="h5" component="h2" sx={{ minWidth: 0, overflowWrap: 'anywhere' }}>
          {plan.title}
        </Typography>
        <MembershipPlanStatusChip status={plan.status} />
      </Stack>
      <Box sx={{ p: 4 }}>
        <Typography variant="subtitle1" component="h3">
          {t('monthlyFee')}
        </Typography>
        <Typography variant="body2">{t('circle', { number: plan.amount })}</Typography>
        <Divider sx={{ my: 4 }} />
        <Typography variant="subtitle1" component="h3">
          {t('explanation')}
        </Typography>
        <Typography variant="body2" sx={{ overflowWrap: 'anywhere' }}>
          {plan.content}
        </Typography>
        {detail && (
          <>
            <Divider sx={{ my: 4 }} />
            <PlanDetailRow {...detail} />
          </>
        )}
      </Box>
    </Card>
  );
}

const card = { border: 1, borderColor: 'grey.100', borderRadius: 1, bgcolor: 'background.default' };

interface PlanDetailRowProps {
  planId: string;
  /** URLs of the members' avatars; empty for a member without one. */
  avatars: string[];
  /**
   * The number behind the caption, independent of how many avatars are given. At 0 the caption is
   * left out.
   */
  patronCount: number;
}

/**
 * Avatars are keyed by their place because URLs can repeat, as with several members who have none.
 * An empty URL becomes undefined, so that Avatar shows its fallback instead of requesting an
 * image. The left margin is `index && -2`: 0 for the first avatar, -2 for each later one, which
 * makes them overlap.
 */
function PlanDetailRow({ planId, avatars, patronCount }: PlanDetailRowProps) {
  const { t } = useTranslator('consoleMembershipDetail');
  const { routerPages, generatePath } = useRouter();
  return (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center', minHeight: 36 }}>
      <Stack direction="row">
        {avatars.map((avatar, index) => (
          <Avatar key={index} src={avatar || undefined} alt="" sx={{ ...memberAvatar, ml: index && -2 }} />
        ))}
      </Stack>
      {patronCount > 0 && (
        <Typography variant="caption" sx={{ color: 'text.hint' }}>
          {t('patronCount', { patronCount })}
        </Typography>
      )}
      <TextLink href={generatePath(routerPages.ConsoleMembershipDetail, { planId })} variant="subtitle1" sx={detailLink}>
        {t('detail')}
        <Icons.RightArrow color="inherit" fontSize="xSmall" />
      </TextLink>
    </Stack>
  );
}

/**
 * The border has the colour of the card's background and so separates avatars that overlap.
 */
const memberAvatar = { width: 36, height: 36, border: 2, borderColor: 'background.default' };
/**
 * The auto margin pushes the link to the right end of the row. It needs !important because the
 * Stack's spacing sets a left margin on its children with a more specific selector.
 */
const detailLink = { display: 'flex', alignItems: 'center', gap: 1, ml: 'auto !important' };
