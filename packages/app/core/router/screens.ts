/*
 * Maps container names to functions that import their modules, so that building the table loads no
 * screen. The names are derived from the route lists, which are imported as types only and so add
 * nothing at run time. A route's `screen`, the key here and the module's export have to be the
 * same name; the types check the last two against the first. A lookup by name gives the function,
 * and calling it gives a promise of the module. Nothing here catches a failed import, so the
 * rejection reaches whoever called the function.
 */
import type { ComponentType } from 'react';
import type { consoleRoutes } from './consoleRoutes';
import type { organizationRoutes } from './organizationRoutes';
import type { standaloneRoutes } from './standaloneRoutes';

/**
 * The key check depends on literal names in the route lists, which the helpers in `route.ts`
 * infer. A list annotated as plain `Route[]` would widen `screen` to `string`, and any key would
 * then pass.
 */
type Routes = typeof organizationRoutes | typeof standaloneRoutes | typeof consoleRoutes;

/** The containers that the route lists name. */
export type ScreenName = Routes[number]['screen'];

/**
 * `Name` ties each key to its module: the function under `Login` must resolve to a module that
 * exports `Login`, and a default export alone doesn't do. The `?` lets a route name a container
 * without an entry, so the compiler doesn't report one that was forgotten, and a lookup may give
 * undefined.
 */
type Screens = { [Name in ScreenName]?: () => Promise<{ [Export in Name]: ComponentType }> };

/** Where each container lives; it is loaded when its screen is opened. What isn't here shows the not-found screen. */
export const screens: Screens = {
  // The path has to stay a literal inside `import()`, since the bundler reads it at build time to
  // split off a chunk. A static import of the same container from the start-up code would pull it
  // into the first download.
  ArtistNavigationContainer: () => import('~/features/artist-community/tabs/ArtistNavigationContainer'),
  ItemOrdersContainer: () => import('~/features/items/ItemOrders/ItemOrdersContainer'),
  MyOwnedItemsContainer: () => import('~/features/items/MyOwnedItems/MyOwnedItemsContainer'),
  OwnedItemDetailContainer: () => import('~/features/items/OwnedItemDetail/OwnedItemDetailContainer'),
  ItemInformationContainer: () => import('~/features/items/ItemInformation/ItemInformationContainer'),
  UserItemDetailContainer: () => import('~/features/items/UserItemDetail/UserItemDetailContainer'),
  UserOwnedItemsContainer: () => import('~/features/items/UserOwnedItems/UserOwnedItemsContainer'),
  QRcodeGetItemContainer: () => import('~/features/items/QRcodeGetItem/QRcodeGetItemContainer'),
  QRcodeGetGachaTicketContainer: () => import('~/features/items/QRcodeGetGachaTicket/QRcodeGetGachaTicketContainer'),
  CollectionItemDetailContainer: () => import('~/features/items/CollectionItemDetail/CollectionItemDetailContainer'),
  CollectionDetailContainer: () => import('~/features/items/CollectionDetail/CollectionDetailContainer'),
  // One table serves both kinds of application: `/home` opens this container in an organization's
  // build and `ArtistNavigationContainer` in a standalone one.
  GlobalNavigationContainer: () => import('~/features/artist-community/tabs/GlobalNavigationContainer'),
  // Keys follow the export's exact name, not a pattern, hence no `Container` at the end of this
  // one.
  Login: () => import('~/features/accounts/Login/Login'),
  ManagementContainer: () => import('~/features/accounts/Management/ManagementContainer'),
  OfficialInformationContainer: () => import('~/features/artist-community/OfficialInformation/OfficialInformationContainer'),
  OfficialInformationDetailContainer: () =>
    import('~/features/artist-community/OfficialInformationDetail/OfficialInformationDetailContainer'),
  SettingContainer: () => import('~/features/accounts/Setting/SettingContainer'),
  SignUpContainer: () => import('~/features/accounts/SignUp/SignUpContainer'),
  PaymentMethodSettingContainer: () => import('~/features/gacha-store-wallet/PaymentMethodSetting/PaymentMethodSettingContainer'),
  PaymentDetailContainer: () => import('~/features/gacha-store-wallet/PaymentDetail/PaymentDetailContainer'),
  PrepaidPointChargeContainer: () => import('~/features/gacha-store-wallet/PrepaidPointCharge/PrepaidPointChargeContainer'),
  PointOrdersContainer: () => import('~/features/gacha-store-wallet/PointOrders/PointOrdersContainer'),
  TicketOrdersContainer: () => import('~/features/gacha-store-wallet/TicketOrders/TicketOrdersContainer'),
  WalletContainer: () => import('~/features/gacha-store-wallet/Wallet/WalletContainer'),
  // Several routes can share an entry: `/gachas/latest` and `/artists/a1/gachas/latest` both open
  // this container, but only the second gives it an `artistId`.
  GachaDetailContainer: () => import('~/features/gacha-store-wallet/GachaDetail/GachaDetailContainer'),
  GachaItemListContainer: () => import('~/features/gacha-store-wallet/GachaItemList/GachaItemListContainer'),
  GachaResultContainer: () => import('~/features/gacha-store-wallet/GachaResult/GachaResultContainer'),
  GachaTicketPurchaseContainer: () => import('~/features/gacha-store-wallet/GachaTicketPurchase/GachaTicketPurchaseContainer'),
  PasswordResetSendContainer: () => import('~/features/accounts/PasswordResetSend/PasswordResetSendContainer'),
  PasswordResetContainer: () => import('~/features/accounts/PasswordReset/PasswordResetContainer'),
  MailRegisterContainer: () => import('~/features/accounts/MailRegister/MailRegisterContainer'),
  MailAuthContainer: () => import('~/features/accounts/MailAuth/MailAuthContainer'),
  TutorialContainer: () => import('~/features/accounts/Tutorial/TutorialContainer'),
  SignUpArtistContainer: () => import('~/features/accounts/SignUpArtist/SignUpArtistContainer'),
  MailAuthArtistContainer: () => import('~/features/accounts/MailAuthArtist/MailAuthArtistContainer'),
  ProfileInputArtistContainer: () => import('~/features/accounts/ProfileInputArtist/ProfileInputArtistContainer'),
  EmailNotificationSettingsContainer: () =>
    import('~/features/accounts/EmailNotificationSettings/EmailNotificationSettingsContainer'),
  PushNotificationSettingsContainer: () =>
    import('~/features/accounts/PushNotificationSettings/PushNotificationSettingsContainer'),
  AutoFollowSettingsContainer: () => import('~/features/accounts/AutoFollowSettings/AutoFollowSettingsContainer'),
  AccountSettingContainer: () => import('~/features/accounts/AccountSetting/AccountSettingContainer'),
  EmailSettingContainer: () => import('~/features/accounts/EmailSetting/EmailSettingContainer'),
  PasswordSettingContainer: () => import('~/features/accounts/PasswordSetting/PasswordSettingContainer'),
  PrivacySettingsContainer: () => import('~/features/accounts/PrivacySettings/PrivacySettingsContainer'),
  LanguageSettingContainer: () => import('~/features/accounts/LanguageSetting/LanguageSettingContainer'),
  IntegrationsContainer: () => import('~/features/accounts/Integrations/IntegrationsContainer'),
  // The three deactivation screens are separate imports. Calling one of these functions doesn't
  // call the others, so each can fail to load on its own.
  DeactivationContainer: () => import('~/features/accounts/Deactivation/DeactivationContainer'),
  DeactivationConfirmContainer: () => import('~/features/accounts/DeactivationConfirm/DeactivationConfirmContainer'),
  DeactivationCompletionContainer: () => import('~/features/accounts/DeactivationCompletion/DeactivationCompletionContainer'),
  // The order of entries has no effect, as they are looked up by name; which screen a path opens
  // is decided by the order of the routes.
  TopContainer: () => import('~/features/accounts/Top/TopContainer'),
};
