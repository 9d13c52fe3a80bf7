/*
 * Maps the name of a screen to a function that imports the module with its container. The names
 * come from the router's `ScreenName`, less those of the console and those listed as still to be
 * built, so the type of the table follows from the list of routes. Nothing is imported while the
 * table is evaluated: a module is fetched when its function is called, and the promise gives the
 * module. The order of the entries has no effect.
 */
import type { ConsoleScreenName, ScreenName, ScreenTable } from './core/router/screenLoader';

/**
 * Gives back the name unchanged; its use is the constraint. `Exclude` takes a union with names
 * that don't exist and says nothing, so a typo in `ScreenToCome`, or a name whose route is gone,
 * would go unnoticed. Passed through `Routed`, such a name is a type error.
 */
type Routed<Name extends ScreenName> = Name;

/** Routes that still lead to the not-found page. Whoever builds one of these screens takes its name off. */
type ScreenToCome = Routed<
  'OwnedItemNftItemsContainer' | 'OwnedItemNftItemDetailContainer' | 'ArtistThreadCreateContainer' | 'ArtistThreadEditContainer'
>;

/** Where each container of the fans' screens lives; it is loaded when its screen is opened. */
export const screens: ScreenTable<Exclude<ScreenName, ScreenToCome | ConsoleScreenName>> = {
  // The arrow is needed: `import()` starts to load when it is evaluated, so without it the whole
  // table would be fetched at once. The path is written out as a literal so that the bundler can
  // find the module and split it off. A second call gives the same module, as the module system
  // keeps what it has loaded.
  ArtistNavigationContainer: () => import('./features/artist-community/tabs/ArtistNavigationContainer'),
  // The key is the name that the route uses, and the path is where the module happens to be. The
  // two needn't agree: here the key ends in `Container` and the file in `Template`, and others end
  // in `View`. To move a module, change the path and leave the key.
  ItemOrdersContainer: () => import('./features/items/ItemOrders/ItemOrdersTemplate'),
  MyOwnedItemsContainer: () => import('./features/items/MyOwnedItems/MyOwnedItemsTemplate'),
  // Not the same screen as `OwnedItemNftItemDetailContainer`, which is still in `ScreenToCome` and
  // therefore left out of the table's type.
  OwnedItemDetailContainer: () => import('./features/items/OwnedItemDetail/OwnedItemDetailContainer'),
  ItemInformationContainer: () => import('./features/items/ItemInformation/ItemInformationTemplate'),
  UserItemDetailContainer: () => import('./features/items/UserItemDetail/UserItemDetailTemplate'),
  UserOwnedItemsContainer: () => import('./features/items/UserOwnedItems/UserOwnedItemsTemplate'),
  QRcodeGetItemContainer: () => import('./features/items/QRcodeGetItem/QRcodeGetItemTemplate'),
  QRcodeGetGachaTicketContainer: () => import('./features/items/QRcodeGetGachaTicket/QRcodeGetGachaTicketTemplate'),
  CollectionItemDetailContainer: () => import('./features/items/CollectionItemDetail/CollectionItemDetailTemplate'),
  CollectionDetailContainer: () => import('./features/items/CollectionDetail/CollectionDetailTemplate'),
  // Like `ArtistNavigationContainer`, this module lies directly in `tabs`, without a folder of its
  // own.
  GlobalNavigationContainer: () => import('./features/artist-community/tabs/GlobalNavigationContainer'),
  SerialNumberSelectContainer: () => import('./features/trade-events/SerialNumberSelect/SerialNumberSelectTemplate'),
  // `welcomeScreens` has this screen too, with an import of the same file. As both paths lead to
  // one module, it is loaded once, whichever table asks first. If the file moves, change both
  // tables, or guests' first page and this table would no longer agree.
  Login: () => import('./features/accounts/Login/LoginTemplate'),
  ManagementContainer: () => import('./features/accounts/Management/ManagementTemplate'),
  GlobalArtistContainer: () => import('./features/artist-community/GlobalArtist/GlobalArtistView'),
  ArtistSearchContainer: () => import('./features/artist-community/ArtistSearch/ArtistSearchView'),
  ArtistPostsContainer: () => import('./features/artist-community/ArtistPosts/ArtistPostsView'),
  // Reading a thread has its screen. Creating and editing one are separate names, both still in
  // `ScreenToCome`: they need an entry here once they are taken off that list.
  ArtistThreadDetailContainer: () => import('./features/artist-community/ArtistThreadDetail/ArtistThreadDetailView'),
  PostDetailContainer: () => import('./features/artist-community/PostDetail/PostDetailView'),
  ReplyDetailContainer: () => import('./features/artist-community/ReplyDetail/ReplyDetailView'),
  ItemCommentContainer: () => import('./features/artist-community/ItemComment/ItemCommentView'),
  OfficialInformationContainer: () => import('./features/artist-community/OfficialInformation/OfficialInformationView'),
  OfficialInformationDetailContainer: () =>
    import('./features/artist-community/OfficialInformationDetail/OfficialInformationDetailView'),
  NotificationDetailContainer: () => import('./features/artist-community/NotificationDetail/NotificationDetailView'),
  MyProfileEditContainer: () => import('./features/artist-community/MyProfileEdit/MyProfileEditTemplate'),
  UserProfileContainer: () => import('./features/artist-community/UserProfile/UserProfileTemplate'),
  CustomProfileEditWallPaperContainer: () =>
    import('./features/artist-community/CustomProfileEditWallPaper/CustomProfileEditWallPaperTemplate'),
  CustomProfileEditAvatarContainer: () =>
    import('./features/artist-community/CustomProfileEditAvatar/CustomProfileEditAvatarTemplate'),
  SettingContainer: () => import('./features/accounts/Setting/SettingTemplate'),
  // Also in `welcomeScreens`, with the same file: change both together, as for `Login`.
  SignUpContainer: () => import('./features/accounts/SignUp/SignUpContainer'),
  PaymentMethodSettingContainer: () => import('./features/gacha-store-wallet/PaymentMethodSetting/PaymentMethodSettingTemplate'),
  PaymentDetailContainer: () => import('./features/gacha-store-wallet/PaymentDetail/PaymentDetailTemplate'),
  DeliveryInfoSettingContainer: () => import('./features/gacha-store-wallet/DeliveryInfoSetting/DeliveryInfoSettingTemplate'),
  DeliveryManagementContainer: () => import('./features/gacha-store-wallet/DeliveryManagement/DeliveryManagementTemplate'),
  PrepaidPointChargeContainer: () => import('./features/gacha-store-wallet/PrepaidPointCharge/PrepaidPointChargeTemplate'),
  PointOrdersContainer: () => import('./features/gacha-store-wallet/PointOrders/PointOrdersTemplate'),
  TicketOrdersContainer: () => import('./features/gacha-store-wallet/TicketOrders/TicketOrdersTemplate'),
  WalletContainer: () => import('./features/gacha-store-wallet/Wallet/WalletTemplate'),
  ArtistStoreItemDetailContainer: () => import('./features/gacha-store-wallet/ArtistStoreItemDetail/ArtistStoreItemDetailView'),
  StoreItemPurchaseCompleteContainer: () =>
    import('./features/gacha-store-wallet/StoreItemPurchaseComplete/StoreItemPurchaseCompleteView'),
  ArtistMembershipContainer: () => import('./features/gacha-store-wallet/ArtistMembership/ArtistMembershipTemplate'),
  // The one entry here whose file is named neither after its key nor after its folder: the folder
  // is `MembershipManagement`, the file `MembershipTemplate`. A path put together from the key
  // would miss it.
  MembershipManagementContainer: () => import('./features/gacha-store-wallet/MembershipManagement/MembershipTemplate'),
  GachaDetailContainer: () => import('./features/gacha-store-wallet/GachaDetail/GachaDetailTemplate'),
  GachaItemListContainer: () => import('./features/gacha-store-wallet/GachaItemList/GachaItemListTemplate'),
  GachaResultContainer: () => import('./features/gacha-store-wallet/GachaResult/GachaResultTemplate'),
  StoreRequestProvidableItemSearchContainer: () =>
    import('./features/gacha-store-wallet/StoreRequestProvidableItemSearch/StoreRequestProvidableItemSearchView'),
  GachaTicketPurchaseContainer: () => import('./features/gacha-store-wallet/GachaTicketPurchase/GachaTicketPurchaseTemplate'),
  PasswordResetSendContainer: () => import('./features/accounts/PasswordResetSend/PasswordResetSendTemplate'),
  PasswordResetContainer: () => import('./features/accounts/PasswordReset/PasswordResetTemplate'),
  MailRegisterContainer: () => import('./features/accounts/MailRegister/MailRegisterTemplate'),
  MailAuthContainer: () => import('./features/accounts/MailAuth/MailAuthTemplate'),
  TutorialContainer: () => import('./features/accounts/Tutorial/TutorialTemplate'),
  SignUpArtistContainer: () => import('./features/accounts/SignUpArtist/SignUpArtistTemplate'),
  MailAuthArtistContainer: () => import('./features/accounts/MailAuthArtist/MailAuthArtistTemplate'),
  ProfileInputArtistContainer: () => import('./features/accounts/ProfileInputArtist/ProfileInputArtistTemplate'),
  EmailNotificationSettingsContainer: () =>
    import('./features/accounts/EmailNotificationSettings/EmailNotificationSettingsContainer'),
  PushNotificationSettingsContainer: () =>
    import('./features/accounts/PushNotificationSettings/PushNotificationSettingsContainer'),
  AutoFollowSettingsContainer: () => import('./features/accounts/AutoFollowSettings/AutoFollowSettingsTemplate'),
  AccountSettingContainer: () => import('./features/accounts/AccountSetting/AccountSettingTemplate'),
  EmailSettingContainer: () => import('./features/accounts/EmailSetting/EmailSettingTemplate'),
  PasswordSettingContainer: () => import('./features/accounts/PasswordSetting/PasswordSettingContainer'),
  PrivacySettingsContainer: () => import('./features/accounts/PrivacySettings/PrivacySettingsTemplate'),
  LanguageSettingContainer: () => import('./features/accounts/LanguageSetting/LanguageSettingTemplate'),
  IntegrationsContainer: () => import('./features/accounts/Integrations/IntegrationsTemplate'),
  DeactivationContainer: () => import('./features/accounts/Deactivation/DeactivationTemplate'),
  DeactivationConfirmContainer: () => import('./features/accounts/DeactivationConfirm/DeactivationConfirmTemplate'),
  DeactivationCompletionContainer: () => import('./features/accounts/DeactivationCompletion/DeactivationCompletionTemplate'),
  GlobalEventsContainer: () => import('./features/trade-events/GlobalEvents/GlobalEventsView'),
  CampaignDetailContainer: () => import('./features/trade-events/CampaignDetail/CampaignDetailTemplate'),
  MyTradeContainer: () => import('./features/trade-events/MyTrade/MyTradeView'),
  MyTradeDetailContainer: () => import('./features/trade-events/MyTradeDetail/MyTradeDetailView'),
  UserTradeDetailContainer: () => import('./features/trade-events/UserTradeDetail/UserTradeDetailView'),
  MyRankingContainer: () => import('./features/trade-events/MyRanking/MyRankingTemplate'),
  ArtistRankingContainer: () => import('./features/trade-events/ArtistRanking/ArtistRankingTemplate'),
  ItemMissionsContainer: () => import('./features/trade-events/ItemMissions/ItemMissionsView'),
  MissionDetailContainer: () => import('./features/trade-events/MissionDetail/MissionDetailView'),
  MissionAccomplishedContainer: () => import('./features/trade-events/MissionAccomplished/MissionAccomplishedView'),
  // `useOpenPages` compares the route's screen with this very name to decide that no tabs stay
  // mounted behind a live stream. That comparison has to follow if the name changes, or hidden
  // tabs would stay in memory during the stream.
  LiveDetail: () => import('./features/live/LiveDetail/LiveDetailTemplate'),
  // The third screen that `welcomeScreens` has as well, with the same file.
  TopContainer: () => import('./features/accounts/Top/TopTemplate'),
};
