/** What can hang in one place of the profile. */
export interface CustomProfileItem {
  /** The item's, not the holding's. Empty: the place is empty. */
  id: string;
  title: string;
  thumbnail: { uri: string };
}

/** `uri`: its picture as the editor shows it. */
export const toTile = (
  item: { id: string; title?: string } | null | undefined,
  uri: string | null | undefined,
): CustomProfileItem => ({
  id: item?.id ?? '',
  title: item?.title ?? '',
  thumbnail: { uri: uri ?? '' },
});

/** An item, the empty place as it was found, or null: the fan wants nothing there. */
export type Selection = CustomProfileItem | null;

/** "None" can be saved over an empty place as well. */
export const canSave = (selected: Selection, current: CustomProfileItem) => selected?.id !== current.id;

export const idToSave = (selected: Selection) => selected?.id || null;

/** What its tile says of an item. What hangs there now never counts as being chosen. */
export function markOf({ id }: CustomProfileItem, selected: Selection, currentId: string) {
  if (id === currentId) return 'setup';
  return id === selected?.id ? 'choosing' : undefined;
}
