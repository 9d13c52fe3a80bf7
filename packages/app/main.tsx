import './core/device/foreignWebViews';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { startNeedsUser } from './core/auth/signedInFlag';
import { EnvironmentConfig } from './core/config/EnvironmentConfig';
import { choosePerPlatform, getPlatform } from './core/device/platform';
import { requestTrackingPermission } from './core/device/trackingPermission';
import { registerScreens } from './core/frame/screenLoader';
import { setDateLocale } from './core/language/dateLocale';
import { applyStoredLanguage } from './core/language/language';
import { retryImages } from './core/media/retryImages';
import { initCrashReports } from './core/reports/crashReports';
import { nameChunkLoadErrors } from './core/router/handleChunkLoadError';
import { getInputSignUp } from './core/storage/deviceStorage';
import { cardPaymentClient } from './features/wallet/shared/cardPaymentClient';
import { configurePurchases } from './features/wallet/shared/configurePurchases';
import { i18n, initI18n } from './locales/i18n';
import { AppRoot } from './root/AppRoot';
import { CatchAllPage } from './root/CatchAllPage';
import { welcomeScreens } from './welcomeScreens';

// The order matters: crash reports come first, to catch whatever fails below, and the language before the first render.
initCrashReports();
nameChunkLoadErrors();
retryImages();
registerScreens(welcomeScreens, async (name) =>
  name.startsWith('Console') ? (await import('./consoleScreens')).consoleScreens : (await import('./screens')).screens,
);
// Loaded in parallel with the router, which imports it again and handles a failure.
if (startNeedsUser()) import('./screens').catch(() => {});
void initI18n();
setDateLocale(i18n.language);
cardPaymentClient.headers.set('Authorization', `Bearer ${EnvironmentConfig.stripeApiKey}`);
void configurePurchases(choosePerPlatform({ ...EnvironmentConfig.revenueCatApiKey, web: '' }));
if (getPlatform() === 'ios') void requestTrackingPermission();
// Removes the name and address of a sign-up that was given up.
void getInputSignUp();
// Firefox and Safari would open a dropped file in place of the page, and what was typed would be gone.
for (const type of ['dragover', 'drop'] as const)
  window.addEventListener(type, (event) => event.dataTransfer?.types.includes('Files') && event.preventDefault());

// No `await` at this level: other bundles import from this one, and WebKit doesn't always let them wait for it.
void applyStoredLanguage().then(() => {
  // The tags for link previews are for crawlers that run no script; from here on each page sets its own.
  for (const element of document.querySelectorAll('meta[data-preview]')) element.remove();

  const container = document.getElementById('root');
  if (container) {
    createRoot(container).render(
      // Does nothing in a production build.
      <StrictMode>
        <AppRoot>
          <CatchAllPage />
        </AppRoot>
      </StrictMode>,
    );
  }
});
