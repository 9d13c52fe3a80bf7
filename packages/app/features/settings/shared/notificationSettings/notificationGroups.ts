/*
 * Decides which notification switches exist for a given viewer and build. A fixed table of groups
 * is narrowed in three steps: groups whose module is off go first, then artist rows for viewers
 * who aren't artists, then groups left without rows. The surviving rows carry the owner and type
 * by which useNotificationSettings reads and saves them.
 */
import type { ModuleFlags } from '~/core/config/AppManifest';
import type { ArtistNotificationType, NotificationType } from '~/data/types/schema.generated';

interface NotificationGroupsOptions {
  /** Of this organization. */
  isArtist: boolean;
  modules: Pick<ModuleFlags, 'campaign' | 'thread' | 'trade' | 'liveStream'>;
}

/** Rows for settings that are stored with the user, and for those that only artists have, stored with the artist. */
const fan = <Label extends string>(label: Label, type: NotificationType) => ({ owner: 'user', label, type }) as const;
const artist = <Label extends string>(label: Label, type: ArtistNotificationType) => ({ owner: 'artist', label, type }) as const;

/**
 * The order here is the order on the page. A type is the group and the setting name joined by an
 * underscore, and both must also be listed in notificationRecords; otherwise an optimistic change
 * would leave the setting out.
 */
const groups = [
  {
    label: 'postLabel',
    rows: [fan('newPost', 'post_newPost'), fan('replyComment', 'post_replyPost'), artist('artistReplyPost', 'post_replyPost')],
  },
  {
    label: 'missionLabel',
    rows: [fan('newMission', 'mission_newMission'), fan('replyCommentMission', 'mission_replyCommentMission')],
  },
  {
    label: 'campaignLabel',
    module: 'campaign',
    rows: [fan('newCampaign', 'campaign_startCampaign'), fan('endCampaign', 'campaign_endCampaign')],
  },
  {
    label: 'threadLabel',
    module: 'thread',
    rows: [
      fan('commentCreationThread', 'threadChannel_commentThread'),
      fan('replyCommentThread', 'threadChannel_replyCommentThread'),
      artist('newThread', 'artistThreadChannel_newThread'),
    ],
  },
  {
    label: 'tradeLabel',
    module: 'trade',
    rows: [
      fan('receiveTrade', 'trade_requestTrade'),
      fan('commentTrade', 'trade_commentTrade'),
      fan('agreedTrade', 'trade_agreedTrade'),
      fan('declinedTrade', 'trade_declinedTrade'),
    ],
  },
  // For every artist, whether or not the build has the membership module.
  { label: 'membershipLabel', rows: [artist('membership', 'membership_subscribe')] },
  { label: 'liveStreamLabel', module: 'liveStream', rows: [fan('startLiveStream', 'liveStream_startLiveStream')] },
  { label: 'announce', rows: [fan('announcementOfficial', 'announcement_official')] },
] as const;

/**
 * A union of the literal rows, so checking `owner` also narrows `type` to the types that this
 * owner can have.
 */
export type NotificationRow = (typeof groups)[number]['rows'][number];

/** The switches that a user of this build has, in their order. */
export function notificationGroups({ isArtist, modules }: NotificationGroupsOptions) {
  // Groups without a `module` pass the first filter. The membership group has just an artist row,
  // so for a fan the second step empties it and the last one removes it, heading included.
  return groups
    .filter((group) => !('module' in group) || modules[group.module])
    .map(({ label, rows }) => ({
      label,
      rows: (rows as readonly NotificationRow[]).filter(({ owner }) => isArtist || owner === 'user'),
    }))
    .filter(({ rows }) => rows.length > 0);
}
