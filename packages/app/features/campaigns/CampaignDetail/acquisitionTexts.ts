/*
 * Turns the acquisition points of a campaign into display texts: gacha_roll with 10 gives 'Draw
 * Gacha +10pt' in English. Null or undefined gives an empty list.
 */
import { CampaignAcquisitionPointType } from '~/data/types/schema.generated';
import type { Translate } from '~/locales/TextTables';

interface AcquisitionPoint {
  type: CampaignAcquisitionPointType | null;
  point: number | null;
}

/**
 * Typed with null so that `includes` accepts the nullable type of a point.
 */
const rarityTypes: (string | null)[] = [
  CampaignAcquisitionPointType.ItemRarityCommon,
  CampaignAcquisitionPointType.ItemRarityRare,
  CampaignAcquisitionPointType.ItemRaritySuperrare,
];

/** How points are earned in a campaign: one text for each way. */
export function acquisitionTexts(points: readonly AcquisitionPoint[] | null | undefined, t: Translate<'campaignDetail'>) {
  // One rarity type is enough to replace the whole list with a single text; the other ways are
  // left out.
  if (points?.some(({ type }) => rarityTypes.includes(type))) return [t('earnedPoints')];
  return (points ?? []).map(({ type, point: number }) =>
    t(type === CampaignAcquisitionPointType.GachaRoll ? 'gachaRoll' : 'itemBuy', { number }),
  );
}
