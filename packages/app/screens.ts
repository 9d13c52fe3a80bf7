import type { ScreenName, ScreenTable } from './core/router/screenLoader';

/** Routes that still lead to the not-found page. Whoever builds one of these screens takes its name off. */
type ScreenToCome =
  | 'LiveDetail'
  | 'GlobalArtistContainer'
  | 'GlobalEventsContainer'
  | 'ArtistSearchContainer'
  | 'NotificationDetailContainer'
  | 'DeliveryInfoSettingContainer'
  | 'DeliveryManagementContainer'
  | 'MembershipManagementContainer'
  | 'MyProfileEditContainer'
  | 'MyRankingContainer'
  | 'ArtistMembershipContainer'
  | 'ArtistPostsContainer'
  | 'ArtistRankingContainer'
  | 'PostDetailContainer'
  | 'UserProfileContainer'
  | 'MissionDetailContainer'
  | 'MissionAccomplishedContainer'
  | 'OwnedItemNftItemsContainer'
  | 'OwnedItemNftItemDetailContainer'
  | 'CustomProfileEditWallPaperContainer'
  | 'CustomProfileEditAvatarContainer'
  | 'CampaignDetailContainer'
  | 'MyTradeContainer'
  | 'MyTradeDetailContainer'
  | 'SerialNumberSelectContainer'
  | 'UserTradeDetailContainer'
  | 'ArtistThreadCreateContainer'
  | 'ArtistThreadEditContainer'
  | 'ArtistThreadDetailContainer'
  | 'ReplyDetailContainer'
  | 'ItemCommentContainer'
  | 'ArtistStoreItemDetailContainer'
  | 'StoreRequestProvidableItemSearchContainer'
  | 'StoreItemPurchaseCompleteContainer'
  | 'ItemMissionsContainer'
  | 'ConsoleLiveSetting'
  | 'ConsoleLiveDetail'
  | 'ConsoleLiveFinish'
  | 'ConsoleDashboardContainer'
  | 'ConsoleMembershipUserContainer'
  | 'ConsoleCampaignsContainer'
  | 'ConsoleCampaignDetailContainer'
  | 'ConsoleMembershipContainer'
  | 'ConsoleMembershipDetailContainer'
  | 'ConsolePostContainer'
  | 'ConsoleUnpublishedPostsContainer'
  | 'ConsolePostDetailContainer'
  | 'ConsolePostCreateContainer'
  | 'ConsolePostEditContainer'
  | 'ConsoleAccountSettingContainer'
  | 'ConsoleMyProfileEditContainer'
  | 'ConsoleRevenueContainer'
  | 'ConsoleBankEditContainer'
  | 'ConsoleItemsContainer'
  | 'ConsoleItemCreateContainer'
  | 'ConsoleItemEditContainer'
  | 'ConsoleItemOrdersContainer'
  | 'ConsoleItemDetailContainer'
  | 'ConsoleBusinessEditContainer'
  | 'ConsoleCollectionsContainer'
  | 'ConsoleCollectionCreateContainer'
  | 'ConsoleCollectionEditContainer'
  | 'ConsoleCollectionDetailContainer'
  | 'ConsoleCryptocurrencyWalletContainer'
  | 'ConsoleMissionsContainer'
  | 'ConsoleMissionCreateContainer'
  | 'ConsoleMissionEditContainer'
  | 'ConsoleMembershipExplainContainer'
  | 'ConsoleMembershipCreateContainer'
  | 'ConsoleMembershipEditContainer';

/** Where each container lives; it is loaded when its screen is opened. */
export const screens: ScreenTable<Exclude<ScreenName, ScreenToCome>> = {
  ArtistNavigationContainer: () => import('./features/artist-community/tabs/ArtistNavigationContainer'),
  ItemOrdersContainer: () => import('./features/items/ItemOrders/ItemOrdersContainer'),
  MyOwnedItemsContainer: () => import('./features/items/MyOwnedItems/MyOwnedItemsContainer'),
  OwnedItemDetailContainer: () => import('./features/items/OwnedItemDetail/OwnedItemDetailContainer'),
  ItemInformationContainer: () => import('./features/items/ItemInformation/ItemInformationContainer'),
  UserItemDetailContainer: () => import('./features/items/UserItemDetail/UserItemDetailContainer'),
  UserOwnedItemsContainer: () => import('./features/items/UserOwnedItems/UserOwnedItemsContainer'),
  QRcodeGetItemContainer: () => import('./features/items/QRcodeGetItem/QRcodeGetItemContainer'),
  QRcodeGetGachaTicketContainer: () => import('./features/items/QRcodeGetGachaTicket/QRcodeGetGachaTicketContainer'),
  CollectionItemDetailContainer: () => import('./features/items/CollectionItemDetail/CollectionItemDetailContainer'),
  CollectionDetailContainer: () => import('./features/items/CollectionDetail/CollectionDetailContainer'),
  GlobalNavigationContainer: () => import('./features/artist-community/tabs/GlobalNavigationContainer'),
  Login: () => import('./features/accounts/Login/Login'),
  ManagementContainer: () => import('./features/accounts/Management/ManagementContainer'),
  OfficialInformationContainer: () => import('./features/artist-community/OfficialInformation/OfficialInformationContainer'),
  OfficialInformationDetailContainer: () =>
    import('./features/artist-community/OfficialInformationDetail/OfficialInformationDetailContainer'),
  SettingContainer: () => import('./features/accounts/Setting/SettingContainer'),
  SignUpContainer: () => import('./features/accounts/SignUp/SignUpContainer'),
  PaymentMethodSettingContainer: () => import('./features/gacha-store-wallet/PaymentMethodSetting/PaymentMethodSettingContainer'),
  PaymentDetailContainer: () => import('./features/gacha-store-wallet/PaymentDetail/PaymentDetailContainer'),
  PrepaidPointChargeContainer: () => import('./features/gacha-store-wallet/PrepaidPointCharge/PrepaidPointChargeContainer'),
  PointOrdersContainer: () => import('./features/gacha-store-wallet/PointOrders/PointOrdersContainer'),
  TicketOrdersContainer: () => import('./features/gacha-store-wallet/TicketOrders/TicketOrdersContainer'),
  WalletContainer: () => import('./features/gacha-store-wallet/Wallet/WalletContainer'),
  GachaDetailContainer: () => import('./features/gacha-store-wallet/GachaDetail/GachaDetailContainer'),
  GachaItemListContainer: () => import('./features/gacha-store-wallet/GachaItemList/GachaItemListContainer'),
  GachaResultContainer: () => import('./features/gacha-store-wallet/GachaResult/GachaResultContainer'),
  GachaTicketPurchaseContainer: () => import('./features/gacha-store-wallet/GachaTicketPurchase/GachaTicketPurchaseContainer'),
  PasswordResetSendContainer: () => import('./features/accounts/PasswordResetSend/PasswordResetSendContainer'),
  PasswordResetContainer: () => import('./features/accounts/PasswordReset/PasswordResetContainer'),
  MailRegisterContainer: () => import('./features/accounts/MailRegister/MailRegisterContainer'),
  MailAuthContainer: () => import('./features/accounts/MailAuth/MailAuthContainer'),
  TutorialContainer: () => import('./features/accounts/Tutorial/TutorialContainer'),
  SignUpArtistContainer: () => import('./features/accounts/SignUpArtist/SignUpArtistContainer'),
  MailAuthArtistContainer: () => import('./features/accounts/MailAuthArtist/MailAuthArtistContainer'),
  ProfileInputArtistContainer: () => import('./features/accounts/ProfileInputArtist/ProfileInputArtistContainer'),
  EmailNotificationSettingsContainer: () =>
    import('./features/accounts/EmailNotificationSettings/EmailNotificationSettingsContainer'),
  PushNotificationSettingsContainer: () =>
    import('./features/accounts/PushNotificationSettings/PushNotificationSettingsContainer'),
  AutoFollowSettingsContainer: () => import('./features/accounts/AutoFollowSettings/AutoFollowSettingsContainer'),
  AccountSettingContainer: () => import('./features/accounts/AccountSetting/AccountSettingContainer'),
  EmailSettingContainer: () => import('./features/accounts/EmailSetting/EmailSettingContainer'),
  PasswordSettingContainer: () => import('./features/accounts/PasswordSetting/PasswordSettingContainer'),
  PrivacySettingsContainer: () => import('./features/accounts/PrivacySettings/PrivacySettingsContainer'),
  LanguageSettingContainer: () => import('./features/accounts/LanguageSetting/LanguageSettingContainer'),
  IntegrationsContainer: () => import('./features/accounts/Integrations/IntegrationsContainer'),
  DeactivationContainer: () => import('./features/accounts/Deactivation/DeactivationContainer'),
  DeactivationConfirmContainer: () => import('./features/accounts/DeactivationConfirm/DeactivationConfirmContainer'),
  DeactivationCompletionContainer: () => import('./features/accounts/DeactivationCompletion/DeactivationCompletionContainer'),
  TopContainer: () => import('./features/accounts/Top/TopContainer'),
};
