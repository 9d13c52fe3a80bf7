import type { UserStepMissionBoxFragment } from '~/data/documents/fragments/UserStepMissionBox.generated';
import { StepMissionType } from '~/data/types/schema.generated';
import type { useTranslator } from '~/locales/useTranslator';

type Translate = ReturnType<typeof useTranslator<'artistMissions'>>['t'];

const knownTypes: readonly string[] = Object.values(StepMissionType);

/** Says what is to be done; null for a type that this build doesn't know. */
export const stepMissionTitle = ({ type, step }: Pick<UserStepMissionBoxFragment, 'type' | 'step'>, t: Translate) =>
  type && knownTypes.includes(type) ? t(`stepMissionTitle.${type}`, { requiredCount: step?.requiredCount ?? 0 }) : null;
