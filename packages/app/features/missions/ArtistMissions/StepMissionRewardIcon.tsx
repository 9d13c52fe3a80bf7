/*
 * Picks the picture for a step mission's reward by its type and, for the card, puts the amount
 * below it. `renderRewardImage` is exported apart from the component because the accomplished
 * modal uses it too, at a larger size.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { GachaTicketThumbnail, Icons, ItemImageArea } from 'morvel-ui';
import type { UserStepMissionBoxFragment } from '~/data/documents/fragments/UserStepMissionBox.generated';
import { StepMissionRewardType } from '~/data/types/schema.generated';
import { RewardCount } from '../shared/RewardCount';

type Reward = NonNullable<UserStepMissionBoxFragment['step']>['reward'];

/** The reward's image; an artist's own points have none. */
export function renderRewardImage(reward: Reward | undefined, size: 48 | 80) {
  // The icon is sized through its font size, while the ticket thumbnail below gets its size from a
  // box around it.
  if (reward?.type === StepMissionRewardType.PrepaidPoint) return <Icons.Point sx={{ fontSize: size }} />;
  if (reward?.type === StepMissionRewardType.GachaTicket) {
    return (
      <Box sx={{ width: size, height: size }}>
        <GachaTicketThumbnail src={reward.metadata?.gachaTicket?.thumbnails?.reward?.smallUri ?? undefined} />
      </Box>
    );
  }
  // Covers a missing reward as well as the remaining types, so callers must be ready for null.
  if (reward?.type !== StepMissionRewardType.Item) return null;
  const image = reward.metadata?.item?.thumbnail?.front?.smallUri;
  // The item image takes named sizes: 48 becomes `x-small` and 80 becomes `small`.
  return <ItemImageArea size={size === 48 ? 'x-small' : 'small'} src={image ?? undefined} alt="" />;
}

/** A step mission's reward: its image, and how many of it. */
export function StepMissionRewardIcon({ stepMission }: { stepMission: UserStepMissionBoxFragment }) {
  const reward = stepMission.step?.reward;
  const image = renderRewardImage(reward, 48);
  // The empty span holds the reward's cell in the card's grid. With null here, the progress bar
  // would move up beside the title.
  if (!image) return <span />;
  return (
    <Stack spacing={1} sx={{ alignItems: 'center' }}>
      {image}
      <RewardCount sign="×" count={reward?.value} />
    </Stack>
  );
}
