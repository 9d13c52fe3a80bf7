/*
 * Joins three sources into cards on each render: the slots listed from the entry condition, the
 * files picked so far, kept by slot id, and the back images generated from templates. A pick
 * handler uploads its file and merges the result into that slot's entry, so the cards are derived
 * and not stored themselves. `complete` waits for the backs and hands over the cards only if they
 * all pass `isComplete`.
 */
import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { usePickedFile } from '../../shell/usePickedFile';
import { generateTemplateImage } from '../shared/generateTemplateImage';
import type { ConsoleCampaignDetailFragment, EntryCampaignImageTemplatesFragment } from './ConsoleCampaignDetail.generated';
import { type CardFiles, type CardSlot, type EntryCard, isComplete, listSlots, type Rarity, rarities } from './entryCards';
import { useTemplateImages } from './useTemplateImages';

/** The cards that a campaign asks for, with the files that the artist has chosen for them. */
export function useEntryCards(
  condition: ConsoleCampaignDetailFragment['entryCondition'] | undefined,
  templates: EntryCampaignImageTemplatesFragment['items'] | undefined,
) {
  const { user } = useCurrentUser();
  const { upload } = useTmpFileUpload(user?.uid);
  const { pick, sending } = usePickedFile('consoleCampaignDetail');
  const [files, setFiles] = useState<Record<string, CardFiles>>({});
  const slots = listSlots(condition);

  const templatesOf = (rarity: Rarity) => templates?.find((template) => template.rarity === rarity);
  const usedRarities = rarities.filter((rarity) => slots.some((slot) => slot.rarity === rarity));
  // Asks for one back per rarity in use, so two slots of the same rarity share one generated
  // image.
  const backs = useTemplateImages(usedRarities.map((rarity) => templatesOf(rarity)?.back));

  // Change this card only: others may have got files while its own was being uploaded.
  const updateFiles = (id: string, change: CardFiles) => setFiles((all) => ({ ...all, [id]: { ...all[id], ...change } }));

  return {
    cards: slots.map(
      (slot): EntryCard => ({ ...slot, ...files[slot.id], back: backs.pictureOf(templatesOf(slot.rarity)?.back) }),
    ),
    /** Slots whose files are being uploaded: "rare_1:front". */
    sending,
    onPickFront: ({ id, rarity }: CardSlot) =>
      pick(
        'cover',
        async (photo) => {
          // Gives backs that failed earlier another try; the upload doesn't wait for them.
          void backs.generateMissing();
          const sent = await upload(photo);
          const template = templatesOf(rarity)?.front;
          const generated = template && (await generateTemplateImage(template, photo));
          // Without a template, or when generating fails, the uploaded photo itself becomes the
          // front.
          updateFiles(id, { front: generated ? { fileUrl: generated, tmpPath: generated } : sent });
        },
        `${id}:front`,
      ),
    onPickBenefit: ({ id }: CardSlot) =>
      pick(
        'benefit',
        async (file) => {
          const { tmpPath: uri } = await upload(file);
          updateFiles(id, { benefit: { uri, name: file.name, type: file.type.includes('video') ? 'video' : 'audio' } });
        },
        `${id}:benefit`,
      ),
    onRemoveBenefit: ({ id }: CardSlot) => updateFiles(id, { benefit: undefined }),
    /** The complete cards; undefined when an image is missing that couldn't be generated either. */
    async complete() {
      // Started before the fronts are checked, so missing backs are tried even when this returns
      // early.
      const generating = backs.generateMissing();
      if (slots.some(({ id }) => !files[id]?.front)) return undefined;
      await generating;
      // The backs are read with `latestPictureOf`, because `pictureOf` still sees the images of
      // the render that this function came from.
      const cards = slots.map(
        (slot): EntryCard => ({ ...slot, ...files[slot.id], back: backs.latestPictureOf(templatesOf(slot.rarity)?.back) }),
      );
      return cards.every(isComplete) ? cards : undefined;
    },
  };
}

export type EntryCards = ReturnType<typeof useEntryCards>;
