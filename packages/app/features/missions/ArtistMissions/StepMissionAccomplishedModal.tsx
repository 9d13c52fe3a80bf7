import Typography from '@mui/material/Typography';
import type { UserStepMissionBoxFragment } from '~/data/documents/fragments/UserStepMissionBox.generated';
import { useTranslator } from '~/locales/useTranslator';
import { BonusCard, BonusReward } from '../shared/BonusCard';
import { rewardPicture } from './StepMissionRewardIcon';

interface StepMissionAccomplishedModalProps {
  open: boolean;
  onClose: () => void;
  stepMission: UserStepMissionBoxFragment;
}

/** Hands over the reward of a step. */
export function StepMissionAccomplishedModal({ open, onClose, stepMission }: StepMissionAccomplishedModalProps) {
  const { t } = useTranslator('artistMissions');
  const reward = stepMission.step?.reward;
  return (
    <BonusCard
      open={open}
      onClose={onClose}
      width={264}
      title={t('missionAccomplishedTitle')}
      button={{ children: t('close'), onClick: onClose }}
    >
      <BonusReward icon={rewardPicture(reward, 80)} count={`×${reward?.value ?? 0}`} />
      <Typography color="inherit">{t([`stepMissionAccomplishedDesc.${reward?.type}`], '')}</Typography>
    </BonusCard>
  );
}
