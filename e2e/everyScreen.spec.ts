import type { Page } from '@playwright/test';
import { findBarriers } from './barriers.ts';
import { expect, signIn, test } from './test.ts';

/** One address of every screen; a new screen adds its line. */
const screens = {
  guest: ['/top', '/login', '/signUp', '/resetPasswordSend', '/resetPassword?oobCode=x', '/tutorial', '/nowhere'],
  rich: [
    '/gachas',
    '/gachas/g-either',
    '/gachas/g-area',
    '/gachas/g-either/items',
    '/collections',
    '/collections/col-starlight',
    '/collections/col-starlight/items/starlight-vega',
    '/myOwnedItems',
    '/ownedItems/i-audio',
    '/ownedItems/i-ticket-five',
    '/ownedItems/i-magazine',
    '/ownedItems/i-audio/information',
    '/userProfile/user-other/ownedItems',
    '/userProfile/user-other/ownedItems/i-want',
    '/manage',
    '/manage/itemOrders',
    '/wallet',
    '/wallet/prepaidPoint/orders',
    '/wallet/prepaidPoint/charge',
    '/wallet/gachaTicket/purchase',
    '/wallet/gachaTicketOrders',
    '/officialInformation',
    '/officialInformation/official-12',
    '/setting',
    '/setting/account',
    '/setting/email',
    '/setting/password',
    '/setting/paymentDetail',
    '/setting/paymentMethod',
    '/setting/privacySettings',
    '/setting/languageSetting',
    '/setting/integrations',
    '/settings/notifications/email',
    '/setting/deactivation',
    '/setting/deactivationConfirm',
  ],
} as const;

/** As a link inside the application: a new load for each screen would take minutes. */
async function open(page: Page, path: string) {
  if (new URL(page.url()).pathname === path) return;
  const before = await page.locator('main').first().elementHandle();
  await page.evaluate((address) => {
    history.pushState({ index: 1 }, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
  await page.waitForFunction((main) => !main?.isConnected, before);
  await expect(page.locator('main').first()).toBeVisible();
  await expect(page.locator('main .MuiSkeleton-root:visible')).toHaveCount(0);
}

for (const language of ['ja', 'en']) {
  for (const [who, paths] of Object.entries(screens)) {
    test(`nothing keeps anybody out of a screen: ${who}, ${language}`, async ({ page }) => {
      test.setTimeout(180_000);
      await page.emulateMedia({ reducedMotion: 'reduce' });
      if (who === 'rich') await signIn(page, who);
      else await page.goto('/top');
      await page.evaluate((chosen) => localStorage.setItem('app.lang', chosen), language);
      await page.reload();
      await expect(page.locator('html')).toHaveAttribute('lang', language);

      const barriers: Record<string, string[]> = {};
      for (const path of paths) {
        await open(page, path);
        const found = await findBarriers(page, 'meta-viewport');
        if (found.length) barriers[path] = found;
      }
      expect(barriers).toEqual({});
    });
  }
}
