/** Where a tile of a collection leads: `userId` is the fan whose collection it is, empty for the viewer's own. */
export function chooseItemPage(isOwned: boolean, userId: string) {
  if (!isOwned) return 'CollectionItemDetail';
  return userId ? 'UserItemDetail' : 'OwnedItemDetail';
}
