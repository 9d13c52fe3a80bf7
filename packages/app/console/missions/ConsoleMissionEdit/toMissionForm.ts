/*
 * Turns a stored mission into the values of the mission form. Content, area and reward are
 * converted separately, mainly to replace nulls with values that fields can hold. The form's
 * switches aren't read from the mission but derived from which parts it has.
 */
import { MissionType } from '~/data/types/schema.generated';
import type { ConsoleMissionBoxFragment } from '../shared/ConsoleMissions.generated';
import { type ConsoleMissionForm, noCheckIn } from '../shared/missionForm';
import { toRadiusText } from '../shared/radius';

type Content = ConsoleMissionBoxFragment['content'];

function toFormContent(content: Content): ConsoleMissionForm['content'] {
  // Content is null or one of several shapes, and not each shape has all three fields. The
  // defaults fill in the absent ones, and spreading null changes nothing. A retweet with null
  // content thus gets no `items` key, while collected items keep theirs.
  const { answer, image, items } = { answer: null, items: null, image: null, ...content };
  return {
    answer: answer ?? '',
    image: { uri: image?.uri ?? '' },
    ...(items && {
      items: items.map(({ itemId, requiredCount }) => ({ itemId: itemId ?? '', requiredCount: requiredCount ?? 0 })),
    }),
  };
}

/**
 * The radius becomes text here, as the form edits it that way; a missing coordinate becomes 0.
 */
function toFormGpsData({ latitude, longitude, radius, approximateAddress }: NonNullable<ConsoleMissionBoxFragment['gpsData']>) {
  return {
    latitude: latitude ?? 0,
    longitude: longitude ?? 0,
    approximateAddress: approximateAddress ?? '',
    radius: toRadiusText(radius),
  };
}

function toFormReward(reward: ConsoleMissionBoxFragment['reward']): ConsoleMissionForm['reward'] {
  // A mission without a reward ends up with null for both kinds.
  const { item, gachaTicket } = reward ?? {};
  return {
    // The reward has an id as well; the server wants the item's.
    item: item?.item ? { id: item.item.id } : null,
    gachaTicket: gachaTicket ? { gachaTicketId: gachaTicket.gachaTicketId ?? '', count: gachaTicket.count ?? 0 } : null,
  };
}

/** Fills the form with a stored mission. */
export function toMissionForm(mission: ConsoleMissionBoxFragment): ConsoleMissionForm {
  const { title, description, type, gpsData, startedAt, expiredAt } = mission;
  const content = toFormContent(mission.content);
  // The stored picture is presented as if it were an uploaded resource, with its URI as id, image
  // URL and upload path alike.
  const { uri } = content.image;
  const reward = toFormReward(mission.reward);
  // A mission without an answer has isNoQuiz set, whatever its type. Likewise hasCheckIn follows
  // from gpsData, and isGachaTicket from the converted reward.
  return {
    title,
    description: description ?? '',
    type: type ?? MissionType.Quiz,
    content,
    contentResource: uri ? { id: uri, resourceName: '', imageUrl: uri, imageUploadPath: uri } : null,
    isNoQuiz: !content.answer,
    hasCheckIn: !!gpsData,
    gpsData: gpsData ? toFormGpsData(gpsData) : noCheckIn,
    reward,
    isGachaTicket: !!reward.gachaTicket,
    startedAt: startedAt ?? null,
    expiredAt: expiredAt ?? null,
  };
}
