import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getBrowserName } from '~/core/device/getBrowserName';
import { openNativeSettings } from '~/core/device/openNativeSettings';
import { getPlatform } from '~/core/device/platform';
import { disablePrivacyScreen, enablePrivacyScreen } from '~/core/device/privacyScreen';
import { share } from '~/core/device/share';
import { openStorePage } from '~/core/device/storePages';
import { useAppVersion } from '~/core/device/useAppVersion';
import { useDeviceInfo } from '~/core/device/useDeviceInfo';
import { useMessage } from '~/core/messages/useMessage';
import { getLatestVersion, getReleaseVersion } from '~/root/remoteVersions';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { say } from '../texts';

const { applicationKey, releaseVersion } = EnvironmentConfig;

function Facts() {
  const { deviceInfo } = useDeviceInfo();
  const shell = useAppVersion() ?? '-';
  const facts = [getPlatform(), deviceInfo?.operatingSystem, getBrowserName(), `release ${releaseVersion}`, `shell ${shell}`];
  return <Typography>{facts.join(', ')}</Typography>;
}

function Acts() {
  const { showError, showMessage } = useMessage();
  const page = { title: 'Lirel', text: say('新曲です', 'A new song'), url: window.location.href, dialogTitle: 'Lirel' };
  const acts = {
    share: () => share(page),
    openNativeSettings: () =>
      openNativeSettings({ webSetting: () => showMessage(say('ブラウザの設定で', "In the browser's settings")) }),
    openStorePage,
    getReleaseVersion: async () => showMessage(await getReleaseVersion()),
    getLatestVersion: async () => showMessage(await getLatestVersion(applicationKey, 'ios')),
    enablePrivacyScreen,
    disablePrivacyScreen,
  };
  return Object.entries(acts).map(([name, act]) => (
    <Button key={name} onClick={() => void act().catch(showError)}>
      {name}
    </Button>
  ));
}

export function Section() {
  return (
    <InApp>
      <Example title="getPlatform, useDeviceInfo, getBrowserName, useAppVersion">
        <Facts />
      </Example>
      <Example title={say('端末の機能', "The phone's services")}>
        <Acts />
      </Example>
    </InApp>
  );
}
