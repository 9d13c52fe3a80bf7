/*
 * Maps screen names of the artists' console to functions that import their modules. Loading the
 * table doesn't load the screens: a module is fetched when its function is called, and the caller
 * gets a promise for it, which rejects if the fetch fails, since nothing here catches the error.
 * The import of `doubleTaps` is for its side effects alone; it runs once, when this table is first
 * loaded, and so before a screen is loaded through the table.
 */
import './core/frame/doubleTaps';
import type { ScreenTable } from './core/frame/screenLoader';
import type { ConsoleScreenName } from './core/router/routeSet';

/** Lazy imports of the artists' console, by container name. In a table of its own, which no fan loads. */
export const consoleScreens: ScreenTable<ConsoleScreenName> = {
  // The arrow matters: a bare `import()` would start loading as soon as the table is evaluated.
  // The path has to stay a literal, since bundlers read it to find the modules they split off.
  ConsoleCollectionsContainer: () => import('./console/collections/ConsoleCollections/ConsoleCollectionsTemplate'),
  ConsoleCollectionCreateContainer: () => import('./console/collections/ConsoleCollectionCreate/ConsoleCollectionCreateTemplate'),
  ConsoleCollectionEditContainer: () => import('./console/collections/ConsoleCollectionEdit/ConsoleCollectionEditTemplate'),
  ConsoleCollectionDetailContainer: () => import('./console/collections/ConsoleCollectionDetail/ConsoleCollectionDetailTemplate'),
  // Missions have no detail entry, and campaigns no create or edit entry, so a name put together
  // from a group and an action, such as `ConsoleMissionDetailContainer`, may not be in the table.
  ConsoleMissionsContainer: () => import('./console/missions/ConsoleMissions/ConsoleMissionsTemplate'),
  ConsoleMissionCreateContainer: () => import('./console/missions/ConsoleMissionCreate/ConsoleMissionCreateTemplate'),
  ConsoleMissionEditContainer: () => import('./console/missions/ConsoleMissionEdit/ConsoleMissionEditTemplate'),
  ConsoleCampaignsContainer: () => import('./console/campaigns/ConsoleCampaigns/ConsoleCampaignsTemplate'),
  ConsoleCampaignDetailContainer: () => import('./console/campaigns/ConsoleCampaignDetail/ConsoleCampaignDetailTemplate'),
  ConsoleItemCreateContainer: () => import('./console/items/ConsoleItemCreate/ConsoleItemCreateTemplate'),
  ConsoleItemEditContainer: () => import('./console/items/ConsoleItemEdit/ConsoleItemEditTemplate'),
  ConsoleItemOrdersContainer: () => import('./console/items/ConsoleItemOrders/ConsoleItemOrdersTemplate'),
  ConsoleItemDetailContainer: () => import('./console/items/ConsoleItemDetail/ConsoleItemDetailTemplate'),
  ConsoleItemsContainer: () => import('./console/items/ConsoleItems/ConsoleItemsTemplate'),
  // The keys of the live screens lack the `Container` ending, though their modules end in
  // `Template` like the others. A key therefore can't be derived from a path by one rule:
  // `ConsoleLiveSetting` stays as it is, while `ConsoleItems` becomes `ConsoleItemsContainer`.
  ConsoleLiveSetting: () => import('./console/live/ConsoleLiveSetting/ConsoleLiveSettingTemplate'),
  ConsoleLiveDetail: () => import('./console/live/ConsoleLiveDetail/ConsoleLiveDetailTemplate'),
  ConsoleLiveFinish: () => import('./console/live/ConsoleLiveFinish/ConsoleLiveFinishTemplate'),
  ConsoleDashboardContainer: () => import('./console/dashboard/ConsoleDashboard/ConsoleDashboardTemplate'),
  ConsolePostContainer: () => import('./console/posts/ConsolePost/ConsolePostTemplate'),
  ConsoleUnpublishedPostsContainer: () => import('./console/posts/ConsoleUnpublishedPosts/ConsoleUnpublishedPostsTemplate'),
  ConsolePostDetailContainer: () => import('./console/posts/ConsolePostDetail/ConsolePostDetailTemplate'),
  ConsolePostCreateContainer: () => import('./console/posts/ConsolePostCreate/ConsolePostCreateTemplate'),
  ConsolePostEditContainer: () => import('./console/posts/ConsolePostEdit/ConsolePostEditTemplate'),
  ConsoleMembershipContainer: () => import('./console/memberships/ConsoleMembership/ConsoleMembershipTemplate'),
  ConsoleMembershipDetailContainer: () => import('./console/memberships/ConsoleMembershipDetail/ConsoleMembershipDetailTemplate'),
  ConsoleMembershipUserContainer: () => import('./console/memberships/ConsoleMembershipUser/ConsoleMembershipUserTemplate'),
  ConsoleMembershipExplainContainer: () =>
    import('./console/memberships/ConsoleMembershipExplain/ConsoleMembershipExplainTemplate'),
  ConsoleMembershipCreateContainer: () => import('./console/memberships/ConsoleMembershipCreate/ConsoleMembershipCreateTemplate'),
  ConsoleMembershipEditContainer: () => import('./console/memberships/ConsoleMembershipEdit/ConsoleMembershipEditTemplate'),
  // The folder doesn't follow from the key either: the account, profile, bank, business and wallet
  // screens all live under `settings`.
  ConsoleAccountSettingContainer: () => import('./console/settings/ConsoleAccountSetting/ConsoleAccountSettingTemplate'),
  ConsoleMyProfileEditContainer: () => import('./console/settings/ConsoleMyProfileEdit/ConsoleMyProfileEditTemplate'),
  ConsoleBankEditContainer: () => import('./console/settings/ConsoleBankEdit/ConsoleBankEditTemplate'),
  ConsoleBusinessEditContainer: () => import('./console/settings/ConsoleBusinessEdit/ConsoleBusinessEditTemplate'),
  ConsoleCryptocurrencyWalletContainer: () =>
    import('./console/settings/ConsoleCryptocurrencyWallet/ConsoleCryptocurrencyWalletTemplate'),
  ConsoleRevenueContainer: () => import('./console/revenue/ConsoleRevenue/ConsoleRevenueTemplate'),
};
