import { useEffect, useEffectEvent, useState } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getPlatform } from '~/core/device/platform';
import { useDeviceInfo } from '~/core/device/useDeviceInfo';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { SaveOauthTokenDocument } from '~/data/documents/saveOauthToken.generated';
import { useTranslator } from '~/locales/useTranslator';
import { canOpenTwitter } from './canOpenTwitter';
import { RemoveOauthTokenDocument } from './RemoveOauthToken.generated';

interface TwitterIntegrationOptions {
  messages?: {
    /** Shown when the page comes back from Twitter with a new link. */
    connected: string;
  };
}

/** Links the account with Twitter, where the server then posts in the user's name, and ends that again. */
export function useTwitterIntegration({ messages }: TwitterIntegrationOptions = {}) {
  const { user, isBoundWithSNS, getRedirectResult, linkTwitter, unLinkTwitter, reloadUser } = useAuth();
  const { setUser } = useCurrentUser();
  const { deviceInfo } = useDeviceInfo();
  const { showError, showMessage } = useMessage();
  const { t } = useTranslator('integrations');
  const [saveOauthToken] = useMutation(SaveOauthTokenDocument);
  const [removeOauthToken] = useMutation(RemoveOauthTokenDocument);
  const [loading, setLoading] = useState(false);
  const twitter = user?.providers?.find(({ providerId }) => providerId === 'twitter.com');

  /** The result can be read once. Whoever gets it publishes the user, so that every screen sees the link. */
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
      const isUnnamed = (error as Error).message === 'authenticationFailed';
      showError(isUnnamed ? t('authenticationFailed') : error);
    } finally {
      setLoading(false);
    }
  }

  const onBackInBrowser = useEffectEvent(() => void completeLink());
  const onBackOnPhone = useEffectEvent(() => void reloadUser().catch(showError));
  const tell = useEffectEvent(showError);

  useEffect(() => {
    if (getPlatform() === 'web') return onBackInBrowser();
    // Phones link in the browser, on the web application's own page.
    const listening = import('@capacitor/browser').then(({ Browser }) =>
      Browser.addListener('browserFinished', () => onBackOnPhone()),
    );
    listening.catch((error: unknown) => tell(error));
    return () => void listening.then((listener) => listener.remove()).catch(() => undefined);
  }, []);

  async function connectTwitter() {
    if (!canOpenTwitter(deviceInfo)) {
      showError(t('iOSOAuthMessage'));
      return;
    }
    await linkTwitter().catch(showError);
  }

  async function disConnectTwitter() {
    setLoading(true);
    try {
      // The token first: without the link nothing here could take it back from the server any more.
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
    /** The only way into the account can't be taken away. */
    isBoundWithTwitter: isBoundWithSNS && twitter !== undefined,
  };
}
