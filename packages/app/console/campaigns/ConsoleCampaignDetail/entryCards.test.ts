/*
 * Follows a campaign's cards from the entry condition to the mutation's input: slots are listed,
 * filled with files, converted one by one and grouped by rarity.
 */
import { expect, test } from 'vitest';
import { type EntryCard, groupEntryItemsByRarity, listSlots, toEntryItem } from './entryCards';

const count = (number: number) => ({ __typename: 'EntryConditionItem' as const, count: number, type: null });
/**
 * Two common cards, no rare one and one superrare: the zero checks that an empty rarity yields
 * neither a slot nor a group.
 */
const condition = {
  __typename: 'CampaignEntryCondition' as const,
  description: null,
  items: { __typename: 'CampaignEntryCards' as const, common: count(2), rare: count(0), superrare: count(1) },
};

test('a campaign gets the cards that it asks for, the rarest first, and no empty groups', () => {
  const slots = listSlots(condition);
  expect(slots.map(({ id }) => id)).toEqual(['superrare_1', 'common_1', 'common_2']);
  expect(listSlots(null)).toEqual([]);

  const front = { fileUrl: 'front', tmpPath: '' };
  const benefit = { uri: '/tmp/1', name: 'song', type: 'audio' } as const;
  // The superrare slot comes first, so it is the one that gets the song below.
  const [rarest, ...common] = slots.map((slot): EntryCard => ({ ...slot, front, back: 'back' }));
  const items = [{ ...rarest, benefit }, ...common].map((card) => toEntryItem(card, `r-${card.id}`));
  const pictures = { thumbnail: 'front', thumbnailBack: 'back' };
  const wallpaper = (id: string) => ({
    ...pictures,
    rarity: 'common',
    type: 'wallpaper',
    wallpaperResources: { wallpaperResourceId: id },
  });
  // The card with a song carries its resource in `resourceId`, the others in `wallpaperResources`.
  // An empty `rare` list would fail here.
  expect(groupEntryItemsByRarity(items)).toEqual({
    superrare: [{ ...pictures, rarity: 'superrare', type: 'audio', resourceId: 'r-superrare_1' }],
    common: [wallpaper('r-common_1'), wallpaper('r-common_2')],
  });
});
