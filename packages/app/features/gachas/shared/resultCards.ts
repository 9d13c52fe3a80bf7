import type { GachaOrderConnectionFragment } from './GachaResult.generated';

type Rewards = GachaOrderConnectionFragment['rewardItems'];
type Reward = NonNullable<Rewards>[number];

/** One drawn copy. */
export interface ResultCard extends Reward {
  /** A super-rare item that the fan had never owned, on the first of its copies. */
  fistTimeObtainedRareItem?: boolean;
}

/** One card for each copy, those of the same item side by side. */
export const listResultCards = (rewardItems: Rewards | undefined): ResultCard[] =>
  (rewardItems ?? []).flatMap((reward) => Array.from({ length: reward.count ?? 0 }, () => reward));

export const isSuperRare = ({ userItem }: ResultCard) => userItem?.item?.rarity?.id === 'superrare';

export const markFirstTimeRare = (cards: readonly ResultCard[], rarityId: string): ResultCard[] =>
  cards.map((card, index) => {
    const { itemId, count, userItem } = card;
    const isFirstTime =
      userItem?.item?.rarity?.id === rarityId &&
      // A fan who owns no more than this draw gave had none before.
      userItem.number === count &&
      cards.findIndex((other) => other.itemId === itemId) === index;
    return isFirstTime ? { ...card, fistTimeObtainedRareItem: true } : card;
  });

type Thumbnail = NonNullable<NonNullable<NonNullable<ResultCard['userItem']>['item']>['thumbnail']>;

const smallest = (image: Thumbnail['front'] | undefined) => ({ uri: image?.smallUri ?? image?.mediumUri ?? image?.uri });

/** In a grid of ten cards, each is small enough for the smallest image. */
export const gridThumbnail = ({ userItem }: ResultCard) => {
  const thumbnail = userItem?.item?.thumbnail;
  return thumbnail && { front: smallest(thumbnail.front), back: smallest(thumbnail.back) };
};

/** URLs of the images that a result shows first, to be preloaded. */
export function listImagesToPreload(rewardItems: Rewards | undefined) {
  const cards = markFirstTimeRare(listResultCards(rewardItems), 'superrare');
  const urls = cards.flatMap((card) => {
    const { front } = card.userItem?.item?.thumbnail ?? {};
    const large = front?.mediumUri ?? front?.uri;
    if (cards.length === 1) return [large];
    const { front: face, back } = gridThumbnail(card) ?? {};
    return [face?.uri, back?.uri, card.fistTimeObtainedRareItem && large];
  });
  return [...new Set(urls.filter((uri) => !!uri))] as string[];
}
