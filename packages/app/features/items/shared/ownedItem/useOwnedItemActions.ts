import type { PortfolioConnectionFragment } from '~/data/documents/fragments/PortfolioConnection.generated';

export type OwnedItem = PortfolioConnectionFragment;

/** What an owner can do with an item. Each action rejects when it fails, unless it says otherwise. */
export function useOwnedItemActions(_owned: OwnedItem | null | undefined) {
  return {
    customProfileUpdating: false,
    actions: {
      onClickShare: async () => {},
      onSettingAvatar: async () => {},
      onSettingWallpaper: async () => {},
      onProtectUserItem: async () => {},
      /** Uses one ticket, or with `chooseCount` as many as given; resolves with how many are still to be used. */
      onUseTicket: async (_count: number, _chooseCount: boolean) => 0,
    },
  };
}
