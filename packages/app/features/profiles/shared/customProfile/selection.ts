/** An item that the profile can show as its wallpaper or avatar. */
export interface CustomProfileItem {
  /** Id of the item, not of the fan's copy. Empty: the profile has none. */
  id: string;
  title: string;
  thumbnail: { uri: string };
}

/** `uri`: its image, in the size that the editor shows. */
export const toTile = (
  item: { id: string; title?: string } | null | undefined,
  uri: string | null | undefined,
): CustomProfileItem => ({
  id: item?.id ?? '',
  title: item?.title ?? '',
  thumbnail: { uri: uri ?? '' },
});

/** The chosen item, or null for "none". An item with an empty id: the profile has none, and the fan hasn't chosen yet. */
export type Selection = CustomProfileItem | null;

/** "None" can be saved even where the profile has none. */
export const canSave = (selected: Selection, current: CustomProfileItem) => selected?.id !== current.id;

export const idToSave = (selected: Selection) => selected?.id || null;

/** The mark on an item's tile. The one that the profile has now is never marked as chosen. */
export function markOf({ id }: CustomProfileItem, selected: Selection, currentId: string) {
  if (id === currentId) return 'setup';
  return id === selected?.id ? 'choosing' : undefined;
}
