import { findAccessibilityIssues } from './accessibility.ts';
import { expect, test } from './test.ts';

test.use({ manifest: 'sources' });

for (const address of ['theme=dark&lang=ja', 'theme=light&lang=en']) {
  test(`the components of the gallery are accessible: ${address}`, async ({ page }) => {
    test.setTimeout(240_000);
    const messages: string[] = [];
    page.on('console', (message) => ['error', 'warning'].includes(message.type()) && messages.push(message.text()));
    await page.emulateMedia({ reducedMotion: 'reduce' });

    // On the first visit the developers' server bundles the packages, and then reloads the page.
    await page.goto(`/gallery.html?${address}`);
    await page.waitForLoadState('networkidle');
    messages.length = 0;
    await page.reload({ waitUntil: 'networkidle' });

    const scroller = page.locator('main').first().locator('..');
    expect(await scroller.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0);
    // What is dimmed on purpose, like the artists one isn't looking at, is checked with its full colours.
    await page.addStyleTag({ content: '* { opacity: 1 !important }' });
    // Colours are only measured where they can be seen.
    await page.setViewportSize({ width: 390, height: await scroller.evaluate((element) => element.scrollHeight) });

    // The sample lists hold nothing that could take the focus.
    expect(await findAccessibilityIssues(page, 'scrollable-region-focusable')).toEqual([]);
    expect(messages).toEqual([]);
  });
}
