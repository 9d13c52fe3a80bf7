import type { Page } from '@playwright/test';
import { languages } from '../packages/app/locales/languages.ts';
import { findAccessibilityIssues } from './accessibility.ts';
import { emulateOldestSafari } from './oldestSafari.ts';
import { type Control, expect, signIn, test } from './test.ts';

/** A screen to open. `first` creates what it needs if it shows nothing by itself. */
type Visit = string | { path: string; first: (page: Page, platform: Control) => Promise<unknown> };

/** Navigates like a link inside the application: loading the page for each screen would take minutes. */
async function navigate(page: Page, path: string) {
  const before = await page.locator('main').first().elementHandle();
  await page.evaluate((address) => {
    history.pushState({ index: (history.state?.index ?? 0) + 1 }, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
  await before?.waitForElementState('hidden');
}

async function openScreen(page: Page, platform: Control, visit: Visit) {
  const { path, first } = typeof visit === 'string' ? { path: visit } : visit;
  await first?.(page, platform);
  const isOpen = new URL(page.url()).pathname === path;
  if (!isOpen) await navigate(page, path);
  await expect(page.locator('main').first()).toBeVisible();
  await expect(page.locator('main .MuiSkeleton-root:visible')).toHaveCount(0);
  // After a redirect, as for users without access, the screen itself would go untested.
  expect(new URL(page.url()).pathname).toBe(new URL(path, page.url()).pathname);
  // Without a focused element, screen readers don't announce the new screen.
  if (!isOpen) await expect(page.locator(':focus'), path).toBeAttached();
}

/** Screens per test. A busy machine opens that many in half a minute. */
const perTest = 20;

function splitVisits(visits: Visit[]) {
  const count = Math.ceil(visits.length / perTest);
  return Array.from({ length: count }, (_, part) => visits.filter((_visit, index) => index % count === part));
}

/** Opens the application in a language, signed in with a demo account or as a guest. */
async function openAs(page: Page, who: string, language: string) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  if (who === 'rich' || who === 'artist') await signIn(page, who);
  else await page.goto('/top');
  await page.evaluate((chosen) => localStorage.setItem('app.lang', chosen), language);
  await page.reload();
  await expect(page.locator('html')).toHaveAttribute('lang', language);
}

/** The safe area of an iPhone, in pixels: status bar and home indicator. */
const insets = { top: 59, bottom: 34 };

/** Finds controls that can't be scrolled completely into the safe area. Runs in the page. */
function findUnreachableControls(safeArea: typeof insets) {
  function isOutOfReach(control: Element) {
    const box = control.getBoundingClientRect();
    // How far it can be scrolled up and down.
    let [up, down] = [0, 0];
    const isCutOff = (top: number, bottom: number) => box.bottom - up > bottom + 1 || box.top + down < top - 1;
    for (let ancestor = control.parentElement; ancestor; ancestor = ancestor.parentElement) {
      const { overflowY, position } = getComputedStyle(ancestor);
      const { top, bottom } = ancestor.getBoundingClientRect();
      if (overflowY === 'hidden' && isCutOff(top, bottom)) return true;
      if (overflowY === 'auto' || overflowY === 'scroll') {
        up += ancestor.scrollHeight - ancestor.clientHeight - ancestor.scrollTop;
        down += ancestor.scrollTop;
      }
      if (position === 'fixed') break;
    }
    return isCutOff(safeArea.top, innerHeight - safeArea.bottom);
  }
  return [...document.querySelectorAll('a[href], button, input, textarea, [role=button], [role=combobox]')]
    .filter((control) => control.getClientRects().length && getComputedStyle(control).visibility !== 'hidden')
    .flatMap((control) => (isOutOfReach(control) ? `out of reach: ${control.outerHTML}` : []));
}

/** Opens one screen after the other; returns their accessibility issues by URL. */
async function findIssues(page: Page, platform: Control, visits: Visit[]) {
  const issues: Record<string, string[]> = {};
  for (const visit of visits) {
    await openScreen(page, platform, visit);
    const found = [
      ...(await findAccessibilityIssues(page, 'meta-viewport')),
      ...(await page.evaluate(findUnreachableControls, insets)),
    ];
    if (found.length) issues[page.url()] = found;
  }
  return issues;
}

/** Rejects on the first uncaught error of the page, or error in its console. */
const failOnPageError = (page: Page) =>
  new Promise<never>((_, fail) => {
    page.on('pageerror', fail);
    page.on('console', (message) => {
      // A failed request isn't an error of the page.
      const isError = message.type() === 'error' && !message.text().startsWith('Failed to load');
      if (isError) fail(new Error(`${page.url()}: ${message.text()}`));
    });
  });

/**
 * Tests that open all screens in each language and find accessibility issues, with no more than the oldest supported Safari has.
 */
export function checkScreens(screens: { guest?: Visit[]; rich?: Visit[]; artist?: Visit[] }) {
  test.describe.configure({ mode: 'parallel' });
  const visits = Object.entries(screens).flatMap(([who, paths]) =>
    splitVisits(paths).map((part, index) => ({ who, part, index })),
  );
  for (const language of Object.keys(languages)) {
    for (const { who, part, index } of visits) {
      test(`screens open without errors and are accessible: ${who} ${index + 1}, ${language}`, async ({ page, platform }) => {
        const pageError = failOnPageError(page);
        await emulateOldestSafari(page);
        const device = await page.context().newCDPSession(page);
        await device.send('Emulation.setSafeAreaInsetsOverride', { insets });
        await Promise.race([openAs(page, who, language), pageError]);
        expect(await Promise.race([findIssues(page, platform, part), pageError])).toEqual({});
      });
    }
  }
}
