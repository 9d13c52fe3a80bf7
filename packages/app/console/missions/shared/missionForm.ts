import type { UseFormReturn } from 'react-hook-form';
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import { MissionType } from '~/data/types/schema.generated';
import type { AttachedFile } from '../../shell/useFileUpload';
import { parseRadiusKm } from './radius';

/** What the artist fills in for a mission, new or stored. */
export interface ConsoleMissionForm {
  title: string;
  description: string;
  type: MissionType;
  /** `uri` is the path of a new image, or the URL of the stored one. */
  content: { answer: string; image: { uri: string }; items?: { itemId: string; requiredCount: number }[] };
  contentResource: AttachedFile | null;
  /** The mission has no quiz: fans get the reward without an answer. */
  isNoQuiz: boolean;
  hasCheckIn: boolean;
  /** The radius is the text of its field, such as "12 km"; see `toRadiusText` for a stored one. */
  gpsData: { latitude: number; longitude: number; radius: string; approximateAddress: string };
  reward: { item: { id: string } | null; gachaTicket: { gachaTicketId: string; count: number } | null };
  isGachaTicket: boolean;
  startedAt: number | null;
  expiredAt: number | null;
}

export type MissionFormReturn = UseFormReturn<ConsoleMissionForm>;

export const noCheckIn: ConsoleMissionForm['gpsData'] = { latitude: 0, longitude: 0, radius: '', approximateAddress: '' };

export const newMissionForm = (type: MissionType): ConsoleMissionForm => ({
  title: '',
  description: '',
  type,
  content: { answer: '', image: { uri: '' } },
  contentResource: null,
  isNoQuiz: false,
  hasCheckIn: false,
  gpsData: noCheckIn,
  reward: { item: { id: '' }, gachaTicket: null },
  isGachaTicket: false,
  startedAt: null,
  expiredAt: null,
});

/** `needsPicture` is false for a quiz that was stored without an image. */
export const missionRules =
  (needsPicture = true): FormSchema<ConsoleMissionForm> =>
  (joi) => {
    const anything = joi.any().optional();
    const text = (most: number) => joi.string().max(most).custom(notBlank);
    // A number of milliseconds, but checked as a date: only `joi.date()` has an error message for one that is half typed.
    const moment = () => joi.date().raw().allow(null).optional();
    const pin = translateLabel('consoleMissionCreate.gpsData.latitude');
    const image = joi.string().label(translateLabel('consoleMissionCreate.content.quiz.image.uri'));
    const quiz = joi.object({
      // Phones leave a blank behind a suggested word.
      answer: text(50).trim().label(translateLabel('consoleMissionCreate.content.quiz.answer')),
      image: joi.object({ uri: needsPicture ? image : image.allow('') }),
      items: anything,
    });
    const distance = joi
      .string()
      .custom((value: string, { error }) => (parseRadiusKm(value) > 0 ? value : error('string.empty')));
    return {
      title: text(50).label(translateLabel('consoleMissionCreate.title')),
      description: text(200).label(translateLabel('consoleMissionCreate.description')),
      type: joi.string(),
      content: anything.when('isNoQuiz', {
        is: true,
        otherwise: anything.when('type', { not: MissionType.Quiz, otherwise: quiz }),
      }),
      contentResource: anything,
      isNoQuiz: anything,
      hasCheckIn: anything,
      gpsData: anything.when('hasCheckIn', {
        not: true,
        otherwise: joi.object({
          latitude: joi.number().label(pin),
          longitude: joi.number().label(pin),
          approximateAddress: joi.string().label(pin),
          radius: distance.label(translateLabel('consoleMissionCreate.gpsData.radius')),
        }),
      }),
      reward: anything.when('isGachaTicket', {
        is: true,
        otherwise: joi.object({
          item: joi.object({ id: joi.string().label(translateLabel('consoleMissionCreate.reward.item.id')) }),
          gachaTicket: anything,
        }),
      }),
      isGachaTicket: anything,
      startedAt: moment().label(translateLabel('consoleMissionCreate.startedAt')),
      expiredAt: moment().label(translateLabel('consoleMissionCreate.expiredAt')),
    };
  };
