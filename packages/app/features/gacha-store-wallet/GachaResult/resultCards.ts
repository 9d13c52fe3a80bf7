import type { GachaRewardFragment } from './GachaResult.generated';

/** One drawn copy. */
export interface ResultCard extends GachaRewardFragment {
  /** A super-rare item that the fan had never owned, on the first of its copies. */
  fistTimeObtainedRareItem?: boolean;
}

/** One card for each copy, those of the same item side by side. */
export const listResultCards = (rewardItems: readonly GachaRewardFragment[] | null | undefined): ResultCard[] =>
  (rewardItems ?? []).flatMap((reward) => Array.from({ length: reward.count ?? 0 }, () => reward));

export const isSuperRare = ({ userItem }: ResultCard) => userItem?.item?.rarity?.id === 'superrare';

export const markFirstTimeRare = (cards: readonly ResultCard[], rarityId: string): ResultCard[] =>
  cards.map((card, place) => {
    const { itemId, count, userItem } = card;
    const isFirstTime =
      userItem?.item?.rarity?.id === rarityId &&
      // Whoever owns no more than this draw gave had none before.
      userItem.number === count &&
      cards.findIndex((other) => other.itemId === itemId) === place;
    return isFirstTime ? { ...card, fistTimeObtainedRareItem: true } : card;
  });
