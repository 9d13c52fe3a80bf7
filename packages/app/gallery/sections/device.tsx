/*
 * Lets the device functions be tried by hand, on whichever platform the gallery runs. `Details`
 * prints what is known about platform, browser and versions; `Actions` makes a button for each
 * function. Both sit inside `InApp`, which provides the messages that results and errors are shown
 * with.
 */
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
import { localize } from '../texts';

const { applicationKey, releaseVersion } = EnvironmentConfig;

function Details() {
  const { deviceInfo } = useDeviceInfo();
  const shell = useAppVersion() ?? '-';
  // `join` writes an undefined entry as nothing, so a missing operating system leaves a gap
  // between two commas and not the word "undefined".
  const details = [getPlatform(), deviceInfo?.operatingSystem, getBrowserName(), `release ${releaseVersion}`, `shell ${shell}`];
  return <Typography>{details.join(', ')}</Typography>;
}

function Actions() {
  const { showError, showMessage } = useMessage();
  const page = { title: 'Lirel', text: localize('新曲です', 'A new song'), url: window.location.href, dialogTitle: 'Lirel' };
  // The keys become the button labels. Each value has to return a promise, because the click
  // handler calls `.catch` on the result.
  const actions = {
    share: () => share(page),
    openNativeSettings: () =>
      openNativeSettings({ webSetting: () => showMessage(localize('ブラウザの設定で', "In the browser's settings")) }),
    openStorePage,
    getReleaseVersion: async () => showMessage(await getReleaseVersion()),
    // Asks for the iOS version on every platform.
    getLatestVersion: async () => showMessage(await getLatestVersion(applicationKey, 'ios')),
    enablePrivacyScreen,
    disablePrivacyScreen,
  };
  // A rejected action ends up as an error message; without the `catch` it would be an unhandled
  // rejection.
  return Object.entries(actions).map(([name, action]) => (
    <Button key={name} onClick={() => void action().catch(showError)}>
      {name}
    </Button>
  ));
}

export function Section() {
  return (
    <InApp>
      <Example title="getPlatform, useDeviceInfo, getBrowserName, useAppVersion">
        <Details />
      </Example>
      <Example title={localize('端末の機能', "The phone's services")}>
        <Actions />
      </Example>
    </InApp>
  );
}
