import Box from '@mui/material/Box';
import { GachaTicketThumbnail, Icons } from 'morvel-ui';
import type { BonusElementFragment } from './LoginBonus.generated';

/** How a bonus is displayed: its icon, how many, and the translation key of its name. All null if there is nothing to get. */
export function bonusRewardDisplay(bonus: BonusElementFragment | null | undefined) {
  const { count, point, gachaTicket } = bonus?.metadata ?? {};
  if (bonus?.type === 'gachaTicket') {
    const icon = (
      <Box sx={{ width: 90, height: 80 }}>
        <GachaTicketThumbnail src={gachaTicket?.thumbnails?.standard?.smallUri ?? undefined} />
      </Box>
    );
    return { count: count ?? 0, icon, typeName: 'gachaTicket' as const };
  }
  if (bonus?.type === 'point')
    return { count: point ?? 0, icon: <Icons.Point sx={{ fontSize: 80 }} />, typeName: 'point' as const };
  return { count: null, icon: null, typeName: null };
}
