import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { usePickedFile } from '../../shell/usePickedFile';
import { generateTemplateImage } from '../shared/generateTemplateImage';
import type { ConsoleCampaignDetailFragment, EntryCampaignImageTemplatesFragment } from './ConsoleCampaignDetail.generated';
import { type CardFiles, type CardSlot, type EntryCard, isComplete, listSlots, type Rarity, rarities } from './entryCards';
import { useTemplateImages } from './useTemplateImages';

/** The cards that a contest asks for, with what the artist puts in them. */
export function useEntryCards(
  condition: ConsoleCampaignDetailFragment['entryCondition'] | undefined,
  templates: EntryCampaignImageTemplatesFragment['items'] | undefined,
) {
  const { user } = useCurrentUser();
  const { upload } = useTmpFileUpload(user?.uid);
  const { pick, sending } = usePickedFile('consoleCampaignDetail');
  const [files, setFiles] = useState<Record<string, CardFiles>>({});
  const slots = listSlots(condition);

  const designOf = (rarity: Rarity) => templates?.find((design) => design.rarity === rarity);
  const wanted = rarities.filter((rarity) => slots.some((slot) => slot.rarity === rarity));
  const backs = useTemplateImages(wanted.map((rarity) => designOf(rarity)?.back));

  // Change this card only: others may have got files while its own was being sent.
  const put = (id: string, change: CardFiles) => setFiles((all) => ({ ...all, [id]: { ...all[id], ...change } }));

  return {
    cards: slots.map((slot): EntryCard => ({ ...slot, ...files[slot.id], back: backs.pictureOf(designOf(slot.rarity)?.back) })),
    /** Slots whose files are on their way: "rare_1:front". */
    sending,
    onPickFront: ({ id, rarity }: CardSlot) =>
      pick(
        'cover',
        async (photo) => {
          void backs.makeMissing();
          const sent = await upload(photo);
          const design = designOf(rarity)?.front;
          const drawn = design && (await generateTemplateImage(design, photo));
          put(id, { front: drawn ? { fileUrl: drawn, tmpPath: drawn } : sent });
        },
        `${id}:front`,
      ),
    onPickBenefit: ({ id }: CardSlot) =>
      pick(
        'benefit',
        async (file) => {
          const { tmpPath: uri } = await upload(file);
          put(id, { benefit: { uri, name: file.name, type: file.type.includes('video') ? 'video' : 'audio' } });
        },
        `${id}:benefit`,
      ),
    onRemoveBenefit: ({ id }: CardSlot) => put(id, { benefit: undefined }),
    /** The finished cards. Undefined when a picture is missing and couldn't be drawn either. */
    async complete() {
      const remade = backs.makeMissing();
      if (slots.some(({ id }) => !files[id]?.front)) return undefined;
      await remade;
      const cards = slots.map(
        (slot): EntryCard => ({ ...slot, ...files[slot.id], back: backs.latestPictureOf(designOf(slot.rarity)?.back) }),
      );
      return cards.every(isComplete) ? cards : undefined;
    },
  };
}

export type EntryCards = ReturnType<typeof useEntryCards>;
