/** Sizes of item images, in px, and of the icon that is shown for a missing one. */
export const itemImageSizes = {
  'xx-small': { width: 30, height: 48, icon: 'small' },
  'x-small': { width: 48, height: 76, icon: 'small' },
  small: { width: 60, height: 96, icon: 'small' },
  'medium-small': { width: 72, height: 115, icon: 'medium' },
  medium: { width: 104, height: 166, icon: 'medium' },
  large: { width: 175, height: 280, icon: 'large' },
  'large-square': { width: 280, height: 280, icon: 'large' },
  'x-large-square': { width: 280, height: 280, icon: 'large' },
  'x-large': { width: 220, height: 352, icon: 'large' },
  'xx-large': { width: 250, height: 400, icon: 'large' },
} as const;

export type ItemImageSize = keyof typeof itemImageSizes;
