/*
 * Reads whether the fan follows automatically, and saves each change at once.
 */
import { useMessage } from '~/core/messages/useMessage';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { AutoFollowSettingsDocument, UpdateUserFollowSettingsDocument } from './AutoFollowSettings.generated';

export function useAutoFollowSettings() {
  const { showError } = useMessage();
  const answer = useQuery(AutoFollowSettingsDocument, { onError: showError });
  const user = answer.data?.user;
  const [update] = useMutation(UpdateUserFollowSettingsDocument);

  function onToggle(autoFollow: boolean) {
    // The expected answer copies the loaded user and replaces its settings, type names included,
    // so that it has the shape of the server's. The switch can then move before the reply comes.
    const settings = { __typename: 'UserSettings', follow: { __typename: 'Follow', autoFollow } } as const;
    // Without a loaded user there is nothing to copy, and the change waits for the server.
    update({
      variables: { inputs: { autoFollow } },
      optimisticResponse: user ? () => ({ updateUserFollowSettings: { ...user, settings } }) : undefined,
    }).catch(showError);
  }

  // Counts as off until the setting is known.
  return {
    state: { autoFollow: user?.settings?.follow?.autoFollow ?? false, failure: getLoadFailure(answer, answer.data) },
    actions: { onToggle },
  };
}
