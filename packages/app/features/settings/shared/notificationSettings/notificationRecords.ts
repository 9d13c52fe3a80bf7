/*
 * Reads and rebuilds nested notification records, laid out as group, then setting name, then
 * channel. isOn answers for one switch, while changeUserSettings and changeArtistSettings build
 * the full record expected after one change, leaving the given one untouched. Both go through
 * applyChange with their own table of groups, since user and artist settings have different
 * GraphQL types.
 */
import type { UserSettingFragment } from '~/features/accounts/shared/UserSetting.generated';
import type { ArtistSettingFragment } from './NotificationSettings.generated';

export type Channel = 'email' | 'push';

type Flags = Partial<Record<Channel, boolean | null>> | null | undefined;
type Notifications = Record<string, unknown> | null | undefined;

interface SettingChange {
  channel: Channel;
  /** The group and the name of the setting: "trade_agreedTrade". */
  type: string;
  flag: boolean;
}

/**
 * A missing record, group or setting gives undefined instead of an error, so callers choose the
 * fallback themselves.
 */
function flagsAt(notifications: Notifications, group = '', name = '') {
  return (notifications?.[group] as Record<string, Flags> | null | undefined)?.[name];
}

/** A setting that was never changed is off. */
export function isOn(notifications: Notifications, type: string, channel: Channel) {
  // "trade_agreedTrade" with "push" reads notifications.trade.agreedTrade.push. A setting name
  // can't contain an underscore itself, because just the first two parts are used.
  return flagsAt(notifications, ...(type.split('_') as [string, string]))?.[channel] ?? false;
}

/** By group: its GraphQL type, and the names of its settings. */
const userGroups = {
  campaign: ['CampaignNotifications', 'startCampaign', 'endCampaign'],
  mission: ['MissionNotifications', 'newMission', 'replyCommentMission'],
  threadChannel: ['ThreadNotifications', 'commentThread', 'replyCommentThread'],
  post: ['PostNotifications', 'newPost', 'replyPost'],
  trade: ['TradeNotifications', 'requestTrade', 'commentTrade', 'agreedTrade', 'declinedTrade'],
  liveStream: ['LiveStreamNotifications', 'startLiveStream'],
  announcement: ['AnnouncementNotifications', 'official'],
};
/**
 * The post group is in both tables with a replyPost setting, so the type alone doesn't tell whose
 * setting is meant; the caller picks the table.
 */
const artistGroups = {
  post: ['ArtistPostNotifications', 'replyPost'],
  artistThreadChannel: ['ArtistThreadNotifications', 'newThread'],
  membership: ['ArtistMembershipNotifications', 'subscribe'],
};

/** All settings after a change, for an optimistic response. It must have every field, so what was never set is filled in as off. */
function applyChange(groups: Record<string, string[]>, notifications: Notifications, { type, channel, flag }: SettingChange) {
  // In each list the first entry is the type name and the rest are setting names. Starting from
  // the table, not from the stored record, is what brings in settings that were never stored.
  const filled = Object.entries(groups).map(([group, [typeName, ...names]]) => {
    const settings = names.map((name) => {
      const { email, push } = flagsAt(notifications, group, name) ?? {};
      // Spreading `false` adds nothing, so other settings keep their flags. Spread last, a match
      // overrides one channel: turning on push for an unset trade_agreedTrade gives email false,
      // push true.
      const changed = type === `${group}_${name}` && { [channel]: flag };
      return [name, { __typename: 'NotificationFlags', email: email ?? false, push: push ?? false, ...changed }];
    });
    return [group, { __typename: typeName, ...Object.fromEntries(settings) }];
  });
  return Object.fromEntries(filled);
}

/**
 * The cast hides mismatches from the compiler: a setting added to the fragment must be added to
 * `userGroups` by hand.
 */
export const changeUserSettings = ({ settings }: UserSettingFragment, input: SettingChange) =>
  ({
    __typename: 'UserSettings',
    notifications: { __typename: 'UserNotificationSettings', ...applyChange(userGroups, settings?.notifications, input) },
  }) as NonNullable<UserSettingFragment['settings']>;

export const changeArtistSettings = ({ settings }: ArtistSettingFragment, input: SettingChange) =>
  ({
    __typename: 'ArtistSettings',
    notifications: { __typename: 'ArtistNotificationSettings', ...applyChange(artistGroups, settings?.notifications, input) },
  }) as NonNullable<ArtistSettingFragment['settings']>;
