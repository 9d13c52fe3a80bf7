import type { UseFormReturn } from 'react-hook-form';
import { ItemThumbnailType, ItemType, type TicketExpirationTerm } from '~/data/types/schema.generated';
import type { AttachedFile } from '../../shell/useFileUpload';

/** What the artist fills in for an item, new or stored. */
export interface ConsoleItemForm {
  type: ItemType;
  title: string;
  /** Tickets have theirs in `metadata`. */
  description: string | null;
  isPremium: boolean;
  hasPrice: boolean;
  price: number;
  hasIssuedNumber: boolean;
  /** Null: no limit. */
  issuedNumber: number | null;
  hasPurchaseLimitByUser: boolean;
  purchaseLimitByUser: number | null;
  thumbnailType: ItemThumbnailType;
  /** Paths of new images; empty without one. */
  thumbnail: string;
  thumbnailBack?: string;
  copyrights: never[];
  /** Ids of new files. */
  resourceId?: string;
  avatarResources?: { avatarResourceId: string; voiceResourceId?: string };
  wallpaperResources?: { wallpaperResourceId: string; audioResourceId?: string };
  metadata?: {
    merch?: { receptionPeriod: { endedAt: string | null } };
    ticket?: { description: string; note: string | null; expirationTerm: TicketExpirationTerm | null };
  };
  /** The files that the slots show. For wallpapers and avatars `resource` is the sound. */
  resource: AttachedFile | null;
  avatarResource: AttachedFile | null;
  wallpaperResource: AttachedFile | null;
  thumbnailResource: AttachedFile | null;
  thumbnailBackResource: AttachedFile | null;
  /** The artist has removed the stored file, so a new one is required. */
  editResource?: boolean;
  editAvatarResource?: boolean;
  editWallpaperResources?: boolean;
  editThumbnail?: boolean;
  editThumbnailBack?: boolean;
}

export type ItemForm = UseFormReturn<ConsoleItemForm>;

const itemFormDefaults: ConsoleItemForm = {
  title: '',
  type: ItemType.Image,
  description: '',
  isPremium: false,
  price: 0,
  issuedNumber: null,
  hasPurchaseLimitByUser: false,
  purchaseLimitByUser: null,
  thumbnail: '',
  copyrights: [],
  hasPrice: false,
  hasIssuedNumber: false,
  thumbnailType: ItemThumbnailType.Rectangle,
  resource: null,
  avatarResource: null,
  wallpaperResource: null,
  thumbnailResource: null,
  thumbnailBackResource: null,
};

/** Per type, the fields that differ from the common defaults. */
export const itemTypeFormDefaults: Record<ItemType, Partial<ConsoleItemForm>> = {
  image: { resourceId: '' },
  audio: { resourceId: '' },
  video: { resourceId: '' },
  magazine: { resourceId: '' },
  merch: { resourceId: '', metadata: { merch: { receptionPeriod: { endedAt: null } } } },
  ticket: {
    resourceId: '',
    description: null,
    hasPrice: true,
    price: 100,
    metadata: { ticket: { description: '', note: null, expirationTerm: null } },
  },
  wallpaper: { wallpaperResources: { wallpaperResourceId: '' }, wallpaperResource: null },
  avatar: {
    avatarResources: { avatarResourceId: '' },
    thumbnailType: ItemThumbnailType.Passthrough,
    avatarResource: null,
  },
};

export const newItemForm = (type: ItemType): ConsoleItemForm => ({ ...itemFormDefaults, ...itemTypeFormDefaults[type], type });

/** These have an audio file besides their image. */
export const hasSound = (type: ItemType) => type === ItemType.Wallpaper || type === ItemType.Avatar;
