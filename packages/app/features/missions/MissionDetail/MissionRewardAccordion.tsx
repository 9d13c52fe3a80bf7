/*
 * Shows a mission's reward as a row for the item, a row for the gacha ticket, or both, inside one
 * accordion. The rows form the always visible summary; the description and the item's attributes
 * are in the part that opens. The data may come from a list and be incomplete, so gaps are filled
 * or left out. The skeleton shares the section's heading with the loaded reward.
 */
import Accordion from '@mui/material/Accordion';
import AccordionDetails from '@mui/material/AccordionDetails';
import AccordionSummary from '@mui/material/AccordionSummary';
import Box from '@mui/material/Box';
import Chip from '@mui/material/Chip';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { GachaTicketThumbnail, Icons, ItemImageArea } from 'morvel-ui';
import type { ReactNode } from 'react';
import { ItemAttributes } from '~/features/items/shared/ItemAttributes';
import { useTranslator } from '~/locales/useTranslator';
import type { KnownReward } from './useMissionDetail';

/** The mission's reward; a tap opens its details. */
export function MissionRewardAccordion({ reward }: { reward: KnownReward | undefined }) {
  const { t } = useTranslator('missionDetail');
  const item = reward?.item?.item;
  // The empty object keeps the destructuring from throwing when there is no ticket; both names are
  // then undefined.
  const { gachaTicket: ticket, count } = reward?.gachaTicket ?? {};
  // With neither an item nor a ticket the whole section disappears, heading included.
  if (!item && !ticket) return null;

  // An item without a title yet gets a skeleton inside its row. If there are both an item and a
  // ticket, the details show the ticket's description, and the item adds only its attributes.
  // `minWidth: 0` on the summary's children lets long titles be cut off instead of widening the
  // row.
  return (
    <RewardSection>
      <Accordion disableGutters elevation={0} sx={{ borderRadius: 2, '&::before': { display: 'none' } }}>
        <AccordionSummary expandIcon={<Icons.DownArrow fontSize="small" />} sx={{ px: 4, '& > *': { minWidth: 0 } }}>
          <Stack spacing={3} sx={{ width: '100%', pr: 3 }}>
            {item && (
              <RewardRow picture={<ItemImageArea size="xx-small" src={item.thumbnail?.front?.smallUri ?? undefined} alt="" />}>
                {item.title ?? <Skeleton width="60%" />}
              </RewardRow>
            )}
            {ticket && (
              <RewardRow
                picture={
                  <Box sx={{ width: 48, height: 48 }}>
                    <GachaTicketThumbnail src={ticket.thumbnails?.standard?.smallUri ?? undefined} />
                  </Box>
                }
                count={count}
              >
                {t('gachaTicket')}
              </RewardRow>
            )}
          </Stack>
        </AccordionSummary>
        <AccordionDetails sx={{ px: 4, pb: 4 }}>
          <Typography variant="body2" sx={{ overflowWrap: 'anywhere', whiteSpace: 'pre-wrap' }}>
            {ticket ? ticket.description : item?.description}
          </Typography>
          {item && (
            <Box sx={{ mt: 4 }}>
              <ItemAttributes item={item} />
            </Box>
          )}
        </AccordionDetails>
      </Accordion>
    </RewardSection>
  );
}

/**
 * Used by the skeleton too, so the heading stays in place when the reward arrives.
 */
function RewardSection({ children }: { children: ReactNode }) {
  const { t } = useTranslator('missionDetail');
  return (
    <Stack component="section" spacing={3}>
      <Typography variant="h5" component="h2">
        {t('missionReward')}
      </Typography>
      {/* An open accordion has its own margins, which would override the stack's spacing. */}
      <div>{children}</div>
    </Stack>
  );
}

/**
 * The picture column keeps its 48 pixels even beside a long title, so the titles of both rows line
 * up. A count of 3 becomes the chip "x3"; the item's row passes no count and has no chip.
 */
const RewardRow = ({ picture, count, children }: { picture: ReactNode; count?: number | null; children: ReactNode }) => (
  <Stack direction="row" spacing={4} sx={{ alignItems: 'center' }}>
    <Box sx={{ display: 'flex', justifyContent: 'center', flexShrink: 0, width: 48 }}>{picture}</Box>
    <Typography variant="subtitle1" component="div" noWrap sx={{ flex: 1 }}>
      {children}
    </Typography>
    {count && <Chip size="small" label={`x${count}`} />}
  </Stack>
);

export const MissionRewardSkeleton = () => (
  <RewardSection>
    <Skeleton variant="rounded" height={72} />
  </RewardSection>
);
