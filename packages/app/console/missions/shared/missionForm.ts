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
  /** Path of a new picture, or the address of the stored one. */
  content: { answer: string; image: { uri: string }; items?: { itemId: string; requiredCount: number }[] };
  contentResource: AttachedFile | null;
  /** The mission has no quiz: everybody gets the reward. */
  isNoQuiz: boolean;
  hasCheckIn: boolean;
  /** The radius is what its field shows: "12 km". */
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

/** `needsPicture` is false for a quiz that was stored without a picture. */
export const missionRules =
  (needsPicture = true): FormSchema<ConsoleMissionForm> =>
  (joi) => {
    const anything = joi.any().optional();
    const text = (most: number) => joi.string().max(most).custom(notBlank);
    // In milliseconds; the rule for dates has words for one that is half typed.
    const moment = () => joi.date().raw().allow(null).optional();
    const pin = translateLabel('consoleMissionCreate.gpsData.latitude');
    const image = joi.string().label(translateLabel('consoleMissionCreate.content.quiz.image.uri'));
    const quiz = joi.object({
      answer: text(50).label(translateLabel('consoleMissionCreate.content.quiz.answer')),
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
