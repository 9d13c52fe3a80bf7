/*
 * Loads the privacy setting and flips it through a mutation, reporting errors of both as messages.
 */
import { useMessage } from '~/core/messages/useMessage';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PrivacySettingsDocument, UpdateUserPrivacySettingsDocument } from './PrivacySettings.generated';

export function usePrivacySettings() {
  const { showError } = useMessage();
  const answer = useQuery(PrivacySettingsDocument, { onError: showError });
  const user = answer.data?.user;
  const [update] = useMutation(UpdateUserPrivacySettingsDocument);
  // Off while the query is pending or when any level of the setting is missing.
  const checked = user?.settings?.privacy?.item ?? false;

  // The new value is the opposite of the one displayed: with `checked` false, the mutation sends
  // flag true. The optimistic answer copies the loaded user with that value in place, so without a
  // user none is given.
  function onChange() {
    const item = !checked;
    const settings = { __typename: 'UserSettings', privacy: { __typename: 'PrivacySettings', item } } as const;
    update({
      variables: { inputs: { type: 'item', flag: item } },
      optimisticResponse: user ? () => ({ updateUserPrivacySettings: { ...user, settings } }) : undefined,
    }).catch(showError);
  }

  return { state: { checked, failure: getLoadFailure(answer, answer.data) }, actions: { onChange } };
}
