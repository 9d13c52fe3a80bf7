import { createRoot } from 'react-dom/client';
import { AppRoot } from './core/AppRoot';
import { EnvironmentConfig } from './core/config/EnvironmentConfig';
import { choosePerPlatform, getPlatform } from './core/device/platform';
import { CatchAllPage } from './core/router/CatchAllPage';
import { handScreens } from './core/router/screenLoader';
import { initCrashReports } from './core/start/crashReports';
import { setDateLocale } from './core/start/dateLocale';
import { applyStoredLanguage } from './core/start/language';
import { requestTrackingPermission } from './core/start/trackingPermission';
import { cardPaymentClient } from './features/gacha-store-wallet/shared/cardPaymentClient';
import { configurePurchases } from './features/gacha-store-wallet/shared/configurePurchases';
import { i18n, initI18n } from './locales/i18n';
import { screens } from './screens';

// The order is a contract: what fails later must already be reported, in the right language.
initCrashReports();
handScreens(screens, async () => (await import('./consoleScreens')).consoleScreens);
void initI18n();
setDateLocale(i18n.language);
cardPaymentClient.headers.set('Authorization', `Bearer ${EnvironmentConfig.stripeApiKey}`);
void configurePurchases(choosePerPlatform({ ...EnvironmentConfig.revenueCatApiKey, web: '' }));
if (getPlatform() === 'ios') void requestTrackingPermission();

await applyStoredLanguage();

const container = document.getElementById('root');
if (container) {
  createRoot(container).render(
    <AppRoot>
      <CatchAllPage />
    </AppRoot>,
  );
}
