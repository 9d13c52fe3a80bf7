/** Every table, by its namespace; a screen's is named after the screen. */
export interface TextTables {
  accountSettings: typeof import('./ja/accountSettings.json');
  agora: typeof import('./ja/agora.json');
  artistCollections: typeof import('./ja/artistCollections.json');
  artistGachas: typeof import('./ja/artistGachas.json');
  artistMembership: typeof import('./ja/artistMembership.json');
  artistMissions: typeof import('./ja/artistMissions.json');
  artistPosts: typeof import('./ja/artistPosts.json');
  artistRanking: typeof import('./ja/artistRanking.json');
  artistSearch: typeof import('./ja/artistSearch.json');
  artistSideMenu: typeof import('./ja/artistSideMenu.json');
  artistStore: typeof import('./ja/artistStore.json');
  artistThreads: typeof import('./ja/artistThreads.json');
  artistTop: typeof import('./ja/artistTop.json');
  artistTrade: typeof import('./ja/artistTrade.json');
  autoFollowSettings: typeof import('./ja/autoFollowSettings.json');
  campaignDetail: typeof import('./ja/campaignDetail.json');
  collectionDetail: typeof import('./ja/collectionDetail.json');
  collectionItemDetail: typeof import('./ja/collectionItemDetail.json');
  common: typeof import('./ja/common.json') & typeof import('./tenant/ja.json');
  consecutiveLoginBonus: typeof import('./ja/consecutiveLoginBonus.json');
  consoleAccountSetting: typeof import('./ja/consoleAccountSetting.json');
  consoleBankEdit: typeof import('./ja/consoleBankEdit.json');
  consoleBusinessEdit: typeof import('./ja/consoleBusinessEdit.json');
  consoleCampaignDetail: typeof import('./ja/consoleCampaignDetail.json');
  consoleCampaigns: typeof import('./ja/consoleCampaigns.json');
  consoleCollectionCreate: typeof import('./ja/consoleCollectionCreate.json');
  consoleCollectionDetail: typeof import('./ja/consoleCollectionDetail.json');
  consoleCollectionEdit: typeof import('./ja/consoleCollectionEdit.json');
  consoleCollections: typeof import('./ja/consoleCollections.json');
  consoleHome: typeof import('./ja/consoleHome.json');
  consoleItemCreate: typeof import('./ja/consoleItemCreate.json');
  consoleItemDetail: typeof import('./ja/consoleItemDetail.json');
  consoleItemEdit: typeof import('./ja/consoleItemEdit.json');
  consoleItemOrders: typeof import('./ja/consoleItemOrders.json');
  consoleItems: typeof import('./ja/consoleItems.json');
  consoleLiveDetail: typeof import('./ja/consoleLiveDetail.json');
  consoleLiveFinish: typeof import('./ja/consoleLiveFinish.json');
  consoleLiveSetting: typeof import('./ja/consoleLiveSetting.json');
  consoleMemberShip: typeof import('./ja/consoleMemberShip.json');
  consoleMembershipCreate: typeof import('./ja/consoleMembershipCreate.json');
  consoleMembershipDetail: typeof import('./ja/consoleMembershipDetail.json');
  consoleMembershipEdit: typeof import('./ja/consoleMembershipEdit.json');
  consoleMembershipExplain: typeof import('./ja/consoleMembershipExplain.json');
  consoleMembershipUser: typeof import('./ja/consoleMembershipUser.json');
  consoleMissionCreate: typeof import('./ja/consoleMissionCreate.json');
  consoleMissionEdit: typeof import('./ja/consoleMissionEdit.json');
  consoleMissions: typeof import('./ja/consoleMissions.json');
  consoleMyProfileEdit: typeof import('./ja/consoleMyProfileEdit.json');
  consolePostCreate: typeof import('./ja/consolePostCreate.json');
  consolePostDetail: typeof import('./ja/consolePostDetail.json');
  consolePostEdit: typeof import('./ja/consolePostEdit.json');
  consolePosts: typeof import('./ja/consolePosts.json');
  consoleRevenue: typeof import('./ja/consoleRevenue.json');
  consoleUnpublishedPosts: typeof import('./ja/consoleUnpublishedPosts.json');
  customProfileEditAvatar: typeof import('./ja/customProfileEditAvatar.json');
  customProfileEditWallPaper: typeof import('./ja/customProfileEditWallPaper.json');
  deactivation: typeof import('./ja/deactivation.json');
  deactivationCompletion: typeof import('./ja/deactivationCompletion.json');
  deactivationConfirm: typeof import('./ja/deactivationConfirm.json');
  deliveryInfoSetting: typeof import('./ja/deliveryInfoSetting.json');
  deliveryManagement: typeof import('./ja/deliveryManagement.json');
  emailAddressSettings: typeof import('./ja/emailAddressSettings.json');
  emailNotificationSettings: typeof import('./ja/emailNotificationSettings.json');
  ethRpc: typeof import('./ja/ethRpc.json');
  ethers: typeof import('./ja/ethers.json');
  firebase: typeof import('./ja/firebase.json');
  firebaseCapacitorAuth: typeof import('./ja/firebaseCapacitorAuth.json');
  forceUpdate: typeof import('./ja/forceUpdate.json');
  gachaDetail: typeof import('./ja/gachaDetail.json');
  gachaItemList: typeof import('./ja/gachaItemList.json');
  gachaResult: typeof import('./ja/gachaResult.json');
  globalArtist: typeof import('./ja/globalArtist.json');
  globalCollections: typeof import('./ja/globalCollections.json');
  globalEvents: typeof import('./ja/globalEvents.json');
  globalHome: typeof import('./ja/globalHome.json');
  gps: typeof import('./ja/gps.json');
  iconButton: typeof import('./ja/iconButton.json');
  integrations: typeof import('./ja/integrations.json');
  itemComment: typeof import('./ja/itemComment.json');
  itemInformation: typeof import('./ja/itemInformation.json');
  itemMissions: typeof import('./ja/itemMissions.json');
  itemOrders: typeof import('./ja/itemOrders.json');
  label: typeof import('./ja/label.json');
  languageSetting: typeof import('./ja/languageSetting.json');
  liveDetail: typeof import('./ja/liveDetail.json');
  login: typeof import('./ja/login.json');
  loginBonus: typeof import('./ja/loginBonus.json');
  loginModal: typeof import('./ja/loginModal.json');
  mailAuth: typeof import('./ja/mailAuth.json');
  mailAuthArtist: typeof import('./ja/mailAuthArtist.json');
  mailRegister: typeof import('./ja/mailRegister.json');
  management: typeof import('./ja/management.json');
  membership: typeof import('./ja/membership.json');
  message: typeof import('./ja/message.json');
  metamaskWalletConnectInfoModal: typeof import('./ja/metamaskWalletConnectInfoModal.json');
  missionAccomplished: typeof import('./ja/missionAccomplished.json');
  missionDetail: typeof import('./ja/missionDetail.json');
  myProfile: typeof import('./ja/myProfile.json');
  myProfileEdit: typeof import('./ja/myProfileEdit.json');
  myRanking: typeof import('./ja/myRanking.json');
  myRequestedTradeDetail: typeof import('./ja/myRequestedTradeDetail.json');
  myTrade: typeof import('./ja/myTrade.json');
  myTradeDetail: typeof import('./ja/myTradeDetail.json');
  nftCreateModal: typeof import('./ja/nftCreateModal.json');
  nftItemDetail: typeof import('./ja/nftItemDetail.json');
  nftItems: typeof import('./ja/nftItems.json');
  notFound: typeof import('./ja/notFound.json');
  notFoundWeb: typeof import('./ja/notFoundWeb.json');
  notificationDetail: typeof import('./ja/notificationDetail.json');
  notifications: typeof import('./ja/notifications.json');
  officialInformation: typeof import('./ja/officialInformation.json');
  officialInformationDetail: typeof import('./ja/officialInformationDetail.json');
  ownedItemDetail: typeof import('./ja/ownedItemDetail.json');
  ownedItems: typeof import('./ja/ownedItems.json');
  passwordReset: typeof import('./ja/passwordReset.json');
  passwordResetSend: typeof import('./ja/passwordResetSend.json');
  passwordSettings: typeof import('./ja/passwordSettings.json');
  paymentCreate: typeof import('./ja/paymentCreate.json');
  paymentDetail: typeof import('./ja/paymentDetail.json');
  postDetail: typeof import('./ja/postDetail.json');
  prepaidPointCharge: typeof import('./ja/prepaidPointCharge.json');
  prepaidPointOrders: typeof import('./ja/prepaidPointOrders.json');
  privacySettings: typeof import('./ja/privacySettings.json');
  profileInputArtist: typeof import('./ja/profileInputArtist.json');
  pushNotificationSettings: typeof import('./ja/pushNotificationSettings.json');
  qrCodeGetGachaTicket: typeof import('./ja/qrCodeGetGachaTicket.json');
  qrCodeGetItem: typeof import('./ja/qrCodeGetItem.json');
  requestPermission: typeof import('./ja/requestPermission.json');
  serialNumberSelect: typeof import('./ja/serialNumberSelect.json');
  serverError: typeof import('./ja/serverError.json');
  settings: typeof import('./ja/settings.json');
  sideMenu: typeof import('./ja/sideMenu.json');
  signUp: typeof import('./ja/signUp.json');
  signUpArtist: typeof import('./ja/signUpArtist.json');
  storeItemDetail: typeof import('./ja/storeItemDetail.json');
  storeItemPurchaseComplete: typeof import('./ja/storeItemPurchaseComplete.json');
  storeRequestProvidableItemSearch: typeof import('./ja/storeRequestProvidableItemSearch.json');
  threadCreate: typeof import('./ja/threadCreate.json');
  threadDetail: typeof import('./ja/threadDetail.json');
  ticketCharge: typeof import('./ja/ticketCharge.json');
  ticketOrders: typeof import('./ja/ticketOrders.json');
  top: typeof import('./ja/top.json');
  tradeCollectionSelect: typeof import('./ja/tradeCollectionSelect.json');
  tradeItemDetailSelect: typeof import('./ja/tradeItemDetailSelect.json');
  tradeRequestConfirm: typeof import('./ja/tradeRequestConfirm.json');
  tradeRequestProvidableItemSearch: typeof import('./ja/tradeRequestProvidableItemSearch.json');
  tradeRequestProvidableItemSelect: typeof import('./ja/tradeRequestProvidableItemSelect.json');
  tradeRequestUserSelect: typeof import('./ja/tradeRequestUserSelect.json');
  unregisteredPasswordSettings: typeof import('./ja/unregisteredPasswordSettings.json');
  userItemDetail: typeof import('./ja/userItemDetail.json');
  userOwnedItems: typeof import('./ja/userOwnedItems.json');
  userProfile: typeof import('./ja/userProfile.json');
  userTradeDetail: typeof import('./ja/userTradeDetail.json');
  wallet: typeof import('./ja/wallet.json');
  walletHistory: typeof import('./ja/walletHistory.json');
  walletPasswordSettings: typeof import('./ja/walletPasswordSettings.json');
}

export type Namespace = keyof TextTables;

/** Groups are walked with dots; a dot inside one key belongs to it. */
type Leaves<Table> = {
  [Key in keyof Table & string]: Table[Key] extends string ? Key : `${Key}.${Leaves<Table[Key]>}`;
}[keyof Table & string];

type Table<Name extends Namespace> = Omit<TextTables[Name], 'default'>;

/** What a namespace answers to: its own keys and, where it lacks one, those of `common`. */
export type TextKey<Name extends Namespace> = Leaves<Table<Name>> | Leaves<Table<'common'>>;

type GroupKey<Name extends Namespace> = {
  [Key in keyof Table<Name> & string]: Table<Name>[Key] extends string ? never : Key;
}[keyof Table<Name> & string];

/** Values for the placeholders. A placeholder without one stays as written. */
export type TextValues = Record<string, unknown> & { ns?: never };

/** Looks texts up in one namespace; a key that it lacks does not compile. */
export interface Translate<Name extends Namespace = 'common'> {
  (key: TextKey<Name>, values?: TextValues): string;
  /** A key of another namespace. */
  <Other extends Namespace>(key: TextKey<Other>, values: Record<string, unknown> & { ns: Other }): string;
  /** Keys composed of data, which no type can know: the first that exists, or the last as it is. */
  (keys: readonly string[], values?: string | Record<string, unknown>): string;
  /** A whole group of texts. */
  <Key extends GroupKey<Name>>(key: Key): TextTables[Name][Key];
}
