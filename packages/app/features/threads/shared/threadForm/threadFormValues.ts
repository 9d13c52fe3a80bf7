import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import type { UploadResult } from '~/core/uploads/types';
import type { ArtistThreadChannelCategory } from '~/data/types/schema.generated';

export interface ThreadFormValues {
  /** A new image has the path of its upload; the one that the thread has already, only a URL. */
  thumbnail: UploadResult;
  name: string;
  description: string;
  /** Empty: none. */
  category: ArtistThreadChannelCategory | '';
  isPremium: boolean;
}

export const threadFormSchema: FormSchema<ThreadFormValues> = (joi) => ({
  thumbnail: joi.object({ tmpPath: joi.string().allow('').optional(), fileUrl: joi.string().allow('').optional() }).optional(),
  name: joi.string().custom(notBlank).label(translateLabel('threadCreate.name')),
  description: joi.string().custom(notBlank).label(translateLabel('threadCreate.description')),
  category: joi.string().allow('').optional().label(translateLabel('threadCreate.category')),
  isPremium: joi.boolean().optional().label(translateLabel('threadCreate.isPremium')),
});

export const emptyThread: ThreadFormValues = {
  thumbnail: { tmpPath: '', fileUrl: '' },
  name: '',
  description: '',
  category: '',
  isPremium: false,
};

/** The input of both mutations, for a new thread and a changed one. An image that stays isn't sent again. */
export const threadInput = ({ name, description, category, thumbnail: { tmpPath } }: ThreadFormValues) => ({
  name,
  description,
  category: category || undefined,
  status: 'published' as const,
  thumbnail: tmpPath ? { tmpPath } : undefined,
});
