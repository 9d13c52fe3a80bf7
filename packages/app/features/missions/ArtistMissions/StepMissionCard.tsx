/*
 * Draws one step mission as a card with its title, reward, progress bar and claim button. A click
 * runs the claim through `useAsyncAction`, which also drives the button's loading state, and a
 * successful claim opens the modal with the reward. Whether the button can be pressed comes from
 * the mission's own flags, not from what happened in this card.
 */
import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { styleMixins } from '~/core/theme/styleMixins';
import { CountProgressBar } from '~/core/widgets/CountProgressBar';
import { cardStyle } from '~/core/widgets/cardStyle';
import type { UserStepMissionBoxFragment } from '~/data/documents/fragments/UserStepMissionBox.generated';
import { useTranslator } from '~/locales/useTranslator';
import { MissionLabelBadge, onCardEdge } from '../shared/MissionLabelBadge';
import { StepMissionAccomplishedModal } from './StepMissionAccomplishedModal';
import { StepMissionRewardIcon } from './StepMissionRewardIcon';
import { stepMissionTitle } from './stepMissionTitle';

export interface StepMissionCardProps {
  mission: UserStepMissionBoxFragment;
  /**
   * Has to reject when the claim fails, because the card takes a resolved promise as success and
   * ignores its value.
   */
  onGetStepMissionReward: (id: string) => Promise<unknown>;
}

/** A step mission: the fan's progress, and a button that claims the reward once it is accomplished. */
export function StepMissionCard({ mission, onGetStepMissionReward }: StepMissionCardProps) {
  const { t } = useTranslator('artistMissions');
  const { analytics } = useAnalytics();
  const { showError } = useMessage();
  // Separate from `isRewardReceived`, so the modal stays open when the mission's data changes to
  // received, and a reward claimed earlier doesn't open it.
  const [showsReward, setShowsReward] = useState(false);
  const { id, artistId, type, label, progress, step, isAccomplished, isRewardReceived } = mission;
  // Not accomplished gives a disabled "get" button, accomplished but not received an enabled
  // outlined one, and received a disabled "earned" one. A null flag counts as false.
  const isClaimable = !!isAccomplished && !isRewardReceived;

  // The order matters: if the claim rejects, neither the modal nor the analytics event follows,
  // and the click handler passes the error to `showError`.
  const [claim, claiming] = useAsyncAction(async () => {
    await onGetStepMissionReward(id);
    setShowsReward(true);
    analytics?.track('receive_reward', { id, artistId, type });
  });

  return (
    <Card elevation={0} sx={{ ...cardStyle(true), p: 4 }}>
      <MissionLabelBadge label={label} sx={onCardEdge} />
      <Box sx={grid}>
        <Typography variant="h5" component="h3" sx={styleMixins.lineCamp(2)}>
          {stepMissionTitle(mission, t)}
        </Typography>
        <StepMissionRewardIcon stepMission={mission} />
        <CountProgressBar itemCount={progress ?? 0} totalCount={step?.requiredCount ?? 0} successColor="secondary" />
        <Button
          variant={isClaimable ? 'outlined' : 'contained'}
          disabled={!isClaimable}
          loading={claiming}
          onClick={() => claim().catch(showError)}
        >
          {t(isRewardReceived ? 'earned' : 'get')}
        </Button>
      </Box>
      <StepMissionAccomplishedModal open={showsReward} onClose={() => setShowsReward(false)} stepMission={mission} />
    </Card>
  );
}

/**
 * The four children fill two rows: title and reward, then progress bar and button. `minmax(0,
 * 1fr)` lets the first column shrink below its content's width, so a long title can't push out the
 * 96px column.
 */
const grid = {
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) 96px',
  alignItems: 'center',
  columnGap: 4,
  rowGap: 3,
} as const;
