import type { UserStepMissionBoxFragment } from '~/data/documents/fragments/UserStepMissionBox.generated';
import { StepMissionType } from '~/data/types/schema.generated';
import type { useTranslator } from '~/locales/useTranslator';

type Translate = ReturnType<typeof useTranslator<'artistMissions'>>['t'];

const known: readonly string[] = Object.values(StepMissionType);

/** What is to be done; nothing for a kind that this build doesn't know. */
export const stepMissionTitle = ({ type, step }: Pick<UserStepMissionBoxFragment, 'type' | 'step'>, t: Translate) =>
  type && known.includes(type) ? t(`stepMissionTitle.${type}`, { requiredCount: step?.requiredCount ?? 0 }) : null;
