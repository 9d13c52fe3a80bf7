/*
 * Loads the notification settings, turns them into grouped rows with a checked state, and saves
 * single changes. The artist's record is queried just for artists, and a row's owner picks both
 * the record to read and the mutation to send. No local copy of the flags is kept: `checked` is
 * worked out from the query data on each render, so a switch moves when that data does.
 */
import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useAuth } from '~/core/auth/useAuth';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import {
  ArtistNotificationSettingsDocument,
  EmailNotificationSettingsDocument,
  UpdateArtistNotificationSettingsDocument,
  UpdateUserNotificationSettingsDocument,
} from './NotificationSettings.generated';
import { type NotificationRow, notificationGroups } from './notificationGroups';
import { type Channel, changeArtistSettings, changeUserSettings, isOn } from './notificationRecords';

const { modules } = EnvironmentConfig;

/** The settings for one channel, e-mail or push. Artists have some of their own besides a fan's. */
export function useNotificationSettings(channel: Channel) {
  const { userClaims } = useAuth();
  const { showError } = useMessage();
  const isArtist = isTenantArtist(userClaims);
  // Despite the document's name, the push channel is read from this result too.
  const forUser = useQuery(EmailNotificationSettingsDocument, { onError: showError });
  // Without this query `records.artist` stays undefined, but notificationGroups gives no artist
  // rows to viewers who aren't artists.
  const forArtist = useQuery(ArtistNotificationSettingsDocument, { skip: !isArtist, onError: showError });
  const user = forUser.data?.user;
  const artist = forArtist.data?.artist;
  const [updateUser] = useMutation(UpdateUserNotificationSettingsDocument);
  const [updateArtist] = useMutation(UpdateArtistNotificationSettingsDocument);
  // The keys match the `owner` values of the rows. Until a record has loaded, its switches show as
  // off.
  const records = { user: user?.settings?.notifications, artist: artist?.settings?.notifications };

  const groups = notificationGroups({ isArtist, modules }).map(({ label, rows }) => ({
    label,
    rows: rows.map((row) => ({ ...row, checked: isOn(records[row.owner], row.type, channel) })),
  }));

  // Optimistic: the switch turns at once. While the current settings are still loading, it waits for the answer.
  function send(row: NotificationRow, flag: boolean) {
    // The inputs are built separately in each branch, because the type of `row.type` is narrowed
    // to the matching mutation only after this check.
    if (row.owner === 'user') {
      const inputs = { channel, type: row.type, flag };
      return updateUser({
        variables: { updateUserNotificationSettingsInputs: inputs },
        optimisticResponse: user
          ? () => ({ updateUserNotificationSettings: { ...user, settings: changeUserSettings(user, inputs) } })
          : undefined,
      });
    }
    // The optimistic answer spreads the loaded record and replaces just its settings, so it keeps
    // the other fields that were queried.
    const inputs = { channel, type: row.type, flag };
    return updateArtist({
      variables: { inputs },
      optimisticResponse: artist
        ? () => ({ updateArtistNotificationSettings: { ...artist, settings: changeArtistSettings(artist, inputs) } })
        : undefined,
    });
  }

  // The user's load failure takes precedence over the artist's. A failed save isn't part of
  // `failure`: `onToggle` returns nothing and passes the error to showError.
  return {
    state: {
      groups,
      failure: getLoadFailure(forUser, forUser.data) ?? (isArtist ? getLoadFailure(forArtist, forArtist.data) : undefined),
    },
    actions: { onToggle: (row: NotificationRow, flag: boolean) => void send(row, flag).catch(showError) },
  };
}
