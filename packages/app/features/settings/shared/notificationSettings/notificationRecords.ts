import type { UserSettingFragment } from '~/features/accounts/shared/UserSetting.generated';
import type { ArtistSettingFragment } from './NotificationSettings.generated';

export type Channel = 'email' | 'push';

type Flags = Partial<Record<Channel, boolean | null>> | null | undefined;
type Notifications = Record<string, unknown> | null | undefined;

export interface Change {
  channel: Channel;
  /** Names the setting's place: "trade_agreedTrade". */
  type: string;
  flag: boolean;
}

function flagsAt(notifications: Notifications, group = '', name = '') {
  return (notifications?.[group] as Record<string, Flags> | null | undefined)?.[name];
}

/** What was never set is off. */
export function isOn(notifications: Notifications, type: string, channel: Channel) {
  return flagsAt(notifications, ...(type.split('_') as [string, string]))?.[channel] ?? false;
}

/** The settings of each record, by group, with the group's type. */
const userGroups = {
  campaign: ['CampaignNotifications', 'startCampaign', 'endCampaign'],
  mission: ['MissionNotifications', 'newMission', 'replyCommentMission'],
  threadChannel: ['ThreadNotifications', 'commentThread', 'replyCommentThread'],
  post: ['PostNotifications', 'newPost', 'replyPost'],
  trade: ['TradeNotifications', 'requestTrade', 'commentTrade', 'agreedTrade', 'declinedTrade'],
  liveStream: ['LiveStreamNotifications', 'startLiveStream'],
  announcement: ['AnnouncementNotifications', 'official'],
};
const artistGroups = {
  post: ['ArtistPostNotifications', 'replyPost'],
  artistThreadChannel: ['ArtistThreadNotifications', 'newThread'],
  membership: ['ArtistMembershipNotifications', 'subscribe'],
};

/** The whole record after a change. The cache takes no record with gaps, so what was never set is filled in as off. */
function change(groups: Record<string, string[]>, notifications: Notifications, { type, channel, flag }: Change) {
  const filled = Object.entries(groups).map(([group, [typeName, ...names]]) => {
    const settings = names.map((name) => {
      const { email, push } = flagsAt(notifications, group, name) ?? {};
      const changed = type === `${group}_${name}` && { [channel]: flag };
      return [name, { __typename: 'NotificationFlags', email: email ?? false, push: push ?? false, ...changed }];
    });
    return [group, { __typename: typeName, ...Object.fromEntries(settings) }];
  });
  return Object.fromEntries(filled);
}

export const changeUserSettings = ({ settings }: UserSettingFragment, input: Change) =>
  ({
    __typename: 'UserSettings',
    notifications: { __typename: 'UserNotificationSettings', ...change(userGroups, settings?.notifications, input) },
  }) as NonNullable<UserSettingFragment['settings']>;

export const changeArtistSettings = ({ settings }: ArtistSettingFragment, input: Change) =>
  ({
    __typename: 'ArtistSettings',
    notifications: { __typename: 'ArtistNotificationSettings', ...change(artistGroups, settings?.notifications, input) },
  }) as NonNullable<ArtistSettingFragment['settings']>;
