/*
 * Registers accessibility tests for addresses grouped by visitor. Each group is cut into parts,
 * and each part becomes one test per language. A test first settles the visitor and the language,
 * then moves from screen to screen inside the running application.
 */
import type { Page } from '@playwright/test';
import { findBarriers } from './barriers.ts';
import { expect, signIn, test } from './test.ts';

/** As a link inside the application: a new load for each screen would take minutes. */
async function open(page: Page, path: string) {
  if (new URL(page.url()).pathname === path) return;
  const before = await page.locator('main').first().elementHandle();
  await page.evaluate((address) => {
    history.pushState({ index: 1 }, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
  // Without this wait the checks could run on the previous screen. It needs a main element that is
  // replaced: a screen that kept the old one would time out.
  await page.waitForFunction((main) => !main?.isConnected, before);
  await expect(page.locator('main').first()).toBeVisible();
  await expect(page.locator('main .MuiSkeleton-root:visible')).toHaveCount(0);
}

/** So many screens take a busy machine half a minute. */
const perTest = 20;

function inParts(paths: string[]) {
  // With 45 paths count is 3, and part 0 takes indexes 0, 3, 6 and so on, 15 in all. An empty list
  // gives no tests.
  const count = Math.ceil(paths.length / perTest);
  return Array.from({ length: count }, (_, part) => paths.filter((_path, index) => index % count === part));
}

/** Opens one address after the other, in each language, and looks for what would keep somebody out. */
export function lookAtScreens(screens: { guest?: string[]; rich?: string[]; artist?: string[] }) {
  test.describe.configure({ mode: 'parallel' });
  const visits = Object.entries(screens).flatMap(([who, paths]) => inParts(paths).map((part, index) => ({ who, part, index })));
  for (const language of ['ja', 'en']) {
    for (const { who, part, index } of visits) {
      test(`nothing keeps anybody out of a screen: ${who} ${index + 1}, ${language}`, async ({ page }) => {
        test.setTimeout(180_000);
        await page.emulateMedia({ reducedMotion: 'reduce' });
        if (who === 'rich' || who === 'artist') await signIn(page, who);
        else await page.goto('/top');
        // Storage belongs to an origin, so a page must be open first.
        await page.evaluate((chosen) => localStorage.setItem('app.lang', chosen), language);
        await page.reload();
        await expect(page.locator('html')).toHaveAttribute('lang', language);

        // Gathered over the whole part, so one bad screen doesn't hide the later ones.
        const barriers: Record<string, string[]> = {};
        for (const path of part) {
          await open(page, path);
          const found = await findBarriers(page, 'meta-viewport');
          if (found.length) barriers[path] = found;
        }
        expect(barriers).toEqual({});
      });
    }
  }
}
