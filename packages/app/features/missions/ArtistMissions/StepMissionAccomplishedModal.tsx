/*
 * Shows a `BonusCard` with the picture, amount and description of a step mission's reward. The
 * parent owns the open state, and both the close button and the card itself report back through
 * `onClose`.
 */
import Typography from '@mui/material/Typography';
import type { UserStepMissionBoxFragment } from '~/data/documents/fragments/UserStepMissionBox.generated';
import { useTranslator } from '~/locales/useTranslator';
import { BonusCard, BonusReward } from '../shared/BonusCard';
import { renderRewardImage } from './StepMissionRewardIcon';

interface StepMissionAccomplishedModalProps {
  open: boolean;
  onClose: () => void;
  stepMission: UserStepMissionBoxFragment;
}

/** Shows the reward that the fan has just received for a step mission. */
export function StepMissionAccomplishedModal({ open, onClose, stepMission }: StepMissionAccomplishedModalProps) {
  const { t } = useTranslator('artistMissions');
  // A mission without a step has no reward: the picture is then null and the count reads `×0`,
  // whereas a reward with value 50 reads `×50`.
  const reward = stepMission.step?.reward;
  return (
    <BonusCard
      open={open}
      onClose={onClose}
      width={264}
      title={t('missionAccomplishedTitle')}
      button={{ children: t('close'), onClick: onClose }}
    >
      <BonusReward icon={renderRewardImage(reward, 80)} count={`×${reward?.value ?? 0}`} />
      <Typography color="inherit">{t([`stepMissionAccomplishedDesc.${reward?.type}`], '')}</Typography>
    </BonusCard>
  );
}
