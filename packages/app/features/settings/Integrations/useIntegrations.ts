/*
 * Reshapes the Twitter integration for the list: the state's keys match the row's props, hence
 * isBoundWithTwitter becomes isBound.
 */
import { useTwitterIntegration } from '../shared/useTwitterIntegration';

export function useIntegrations() {
  const { loading, connected, displayName, isBoundWithTwitter, connectTwitter, disConnectTwitter } = useTwitterIntegration();

  return {
    state: { integrations: { twitter: { loading, connected, displayName, isBound: isBoundWithTwitter } } },
    actions: { onConnectTwitter: connectTwitter, onDisConnectTwitter: disConnectTwitter },
  };
}
