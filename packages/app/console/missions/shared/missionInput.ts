import type { CreateMissionInput } from '~/data/types/schema.generated';
import type { ConsoleMissionForm } from './missionForm';
import { toMetres } from './radius';

const noQuestion = { answer: '', image: { uri: '' } };

/** The mutation's input for a form. An area that is switched off is left out. */
export function toMissionInput(form: ConsoleMissionForm): CreateMissionInput {
  const { title, description, type, content, isNoQuiz, hasCheckIn, gpsData, reward, startedAt, expiredAt } = form;
  return {
    title,
    description,
    type,
    isPublished: true,
    startedAt,
    expiredAt,
    content: isNoQuiz ? { ...content, ...noQuestion } : content,
    reward,
    ...(hasCheckIn && { gpsData: { ...gpsData, radius: toMetres(gpsData.radius) } }),
  };
}
