import { Button, InformationModal, ToggleInputField } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { openExternalLink } from '~/core/links/useExternalLink';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface PostTwitterSwitchProps {
  isConnected: boolean;
  /** Whether the artist wants to post there. Nothing is posted while the account isn't linked. */
  value: boolean;
  onChange: (withTwitter: boolean) => void;
  /** Files are being sent. Linking leaves the page, which would lose them. */
  isSending: boolean;
  onConnect: () => Promise<unknown>;
}

/** Posts to Twitter as well. An artist whose account isn't linked yet is led to link it. */
export function PostTwitterSwitch({ isConnected, value, onChange, isSending, onConnect }: PostTwitterSwitchProps) {
  const { t } = useTranslator('consolePostCreate');
  const { t: common } = useTranslator();
  const { routerPages } = useRouter();
  const [isLinking, setIsLinking] = useState(false);

  const [link, linking] = useAsyncAction(async () => {
    // In the phone's application the account is linked in a browser, on the web application's own page.
    if (getPlatform() === 'web') await onConnect();
    else await openExternalLink(`https://${EnvironmentConfig.domain}${routerPages.Integrations}`).catch(() => undefined);
    setIsLinking(false);
  });

  function cancel() {
    onChange(false);
    setIsLinking(false);
  }

  return (
    <>
      <ToggleInputField
        content={{ title: t('withTwitter') }}
        checked={value && (isConnected || isLinking)}
        onChange={(_, checked) => {
          onChange(checked);
          setIsLinking(checked && !isConnected);
        }}
        sx={{ px: 0, pb: 0 }}
      />
      <InformationModal
        open={isLinking}
        onClose={cancel}
        title={t('signUpTwitterTitle')}
        content={t('signUpTwitterDesc')}
        cancelText={common('cancel')}
        buttons={
          <Button size="large" loading={linking || isSending} onClick={() => link()} sx={{ width: 212 }}>
            {t('signUpTwitterBtn')}
          </Button>
        }
      />
    </>
  );
}
