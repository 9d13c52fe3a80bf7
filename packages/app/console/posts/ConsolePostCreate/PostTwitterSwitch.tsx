import { useState } from 'react';
import { Button, InformationModal, ToggleInputField } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { openExternalLink } from '~/core/device/useExternalLink';
import { getPlatform } from '~/core/device/platform';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface PostTwitterSwitchProps {
  isConnected: boolean;
  /** Whether the artist wants it. Without a link to Twitter it stays a wish. */
  value: boolean;
  onChange: (withTwitter: boolean) => void;
  /** Files are on their way. Linking leaves the page, and they would be lost. */
  isSending: boolean;
  onConnect: () => Promise<unknown>;
}

/** Posts to Twitter, too. Whoever has no link yet is led to make one. */
export function PostTwitterSwitch({ isConnected, value, onChange, isSending, onConnect }: PostTwitterSwitchProps) {
  const { t } = useTranslator('consolePostCreate');
  const { t: common } = useTranslator();
  const { routerPages } = useRouter();
  const [isLinking, setIsLinking] = useState(false);

  const [link, linking] = useOneAtATime(async () => {
    // Phones link in the browser, on the web application's own page.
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
