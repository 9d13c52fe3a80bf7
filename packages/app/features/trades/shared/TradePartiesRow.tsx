/*
 * Puts the two parties of a trade on one line, with an arrow for its status between them. Both
 * halves use the same component, either a plain label or a link around that label, and the right
 * one is mirrored so that the avatars stand at the outer edges.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, TextLink } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { sidesOf, type Trade, type TradeSide } from './tradeSides';

interface TradePartiesRowProps {
  trade: Trade;
  /** The names link to the profiles. */
  linked?: boolean;
}

/** Who trades with whom: the requester at the left, the one who was asked at the right. */
export function TradePartiesRow({ trade, linked = false }: TradePartiesRowProps) {
  const [requester, candidate] = sidesOf(trade);
  // Chosen between two components of the module, not created here: a new function on each render
  // would make React mount both parties anew.
  const Party = linked ? TradeDetailPartyLink : TradePartyLabel;
  return (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center', mb: 3 }}>
      <Party user={requester.user} />
      <Box sx={{ display: 'flex', color: 'grey.300' }}>
        <Icons.TradeArrow color="inherit" status={trade.status} />
      </Box>
      <Party user={candidate.user} reverse />
    </Stack>
  );
}

interface PartyProps {
  user: TradeSide['user'];
  reverse?: boolean;
}

function TradePartyLabel({ user, reverse = false }: PartyProps) {
  return (
    <Stack direction={reverse ? 'row-reverse' : 'row'} sx={half}>
      <Avatar src={user?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
      <Typography variant="body2" component="span" noWrap sx={{ color: 'text.secondary' }}>
        {user?.displayName}
      </Typography>
    </Stack>
  );
}

/**
 * The hook stands before the early return because React needs the same hooks on every render, with
 * or without a user.
 */
function TradeDetailPartyLink({ user, reverse }: PartyProps) {
  const { routerPages, generatePath } = useRouter();
  // A deleted account has no profile.
  if (!user) return <TradePartyLabel user={user} reverse={reverse} />;
  return (
    <TextLink href={generatePath(routerPages.UserProfile, { userId: user.id })} sx={half}>
      <TradePartyLabel user={user} reverse={reverse} />
    </TextLink>
  );
}

/**
 * A zero basis gives both parties equal widths whatever their names, and minWidth 0 lets a long
 * name be cut off instead of pushing the arrow aside. The link and the label inside it both use
 * this, so the label fills the link.
 */
const half = { display: 'flex', flex: '1 1 0', minWidth: 0, alignItems: 'center', gap: 2 } as const;
