import { useEffect, useEffectEvent, useState } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getPlatform } from '~/core/device/platform';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { SaveOauthTokenDocument } from '~/data/documents/saveOauthToken.generated';
import { useTranslator } from '~/locales/useTranslator';
import { RemoveOauthTokenDocument } from './RemoveOauthToken.generated';

interface TwitterIntegrationOptions {
  messages?: {
    /** Shown when the page comes back from Twitter with a new link. */
    connected: string;
  };
}

/** Links the account with Twitter, where the server then posts in the user's name, and unlinks it. */
export function useTwitterIntegration({ messages }: TwitterIntegrationOptions = {}) {
  const { user, isBoundWithSNS, getRedirectResult, linkTwitter, unLinkTwitter, reloadUser } = useAuth();
  const { setUser } = useCurrentUser();
  const { showError, showMessage } = useMessage();
  const { t } = useTranslator('integrations');
  const [saveOauthToken] = useMutation(SaveOauthTokenDocument);
  const [removeOauthToken] = useMutation(RemoveOauthTokenDocument);
  const [loading, setLoading] = useState(false);
  const twitter = user?.providers?.find(({ providerId }) => providerId === 'twitter.com');

  /** Finishes the link after Twitter's redirect. The result can be read only once, so the user is updated for all screens here. */
  async function completeLink() {
    setLoading(true);
    try {
      const result = await getRedirectResult();
      if (!result?.credential) return;
      setUser(result.user);
      const { oauthToken = '', oauthTokenSecret = '' } = result.credential;
      await saveOauthToken({ variables: { inputs: { providerId: 'twitter', oauthToken, oauthTokenSecret } } });
      showMessage(messages?.connected ?? t('connectedTwitter'));
    } catch (error) {
      const hasNoCredential = (error as Error).message === 'authenticationFailed';
      showError(hasNoCredential ? t('authenticationFailed') : error);
    } finally {
      setLoading(false);
    }
  }

  const onBackInBrowser = useEffectEvent(() => void completeLink());
  const onBackOnPhone = useEffectEvent(() => void reloadUser().catch(showError));
  const onListenError = useEffectEvent(showError);

  useEffect(() => {
    if (getPlatform() === 'web') return onBackInBrowser();
    // Phones link in the browser, on the web application's own page.
    const listening = import('@capacitor/browser').then(({ Browser }) =>
      Browser.addListener('browserFinished', () => onBackOnPhone()),
    );
    listening.catch((error: unknown) => onListenError(error));
    return () => void listening.then((listener) => listener.remove()).catch(() => undefined);
  }, []);

  async function connectTwitter() {
    await linkTwitter().catch(showError);
  }

  async function disConnectTwitter() {
    setLoading(true);
    try {
      // The token first: once the account is unlinked, it could no longer be removed from the server here.
      await removeOauthToken({ variables: { providerId: 'twitter' } });
      await unLinkTwitter().catch((error: { code?: string }) => {
        if (error.code !== 'auth/no-such-provider') throw error;
        return reloadUser();
      });
      showMessage(t('disConnectTwitter'));
    } catch (error) {
      showError(error);
    } finally {
      setLoading(false);
    }
  }

  return {
    loading,
    connected: twitter !== undefined,
    displayName: twitter?.displayName ?? '',
    connectTwitter,
    disConnectTwitter,
    /** Twitter is the only way to sign in, so it can't be unlinked. */
    isBoundWithTwitter: isBoundWithSNS && twitter !== undefined,
  };
}
