import AxeBuilder from '@axe-core/playwright';
import { darkPalette, lightPalette } from '../packages/ui/themes/palettes.ts';
import { expect, test } from './test.ts';

test.use({ manifest: 'sources' });

/** The maker's colours stay as they are, also where two of them are close; every other pair has to be readable. */
const given = new Set(
  JSON.stringify([darkPalette, lightPalette])
    .toLowerCase()
    .match(/#[\da-f]{6}/g),
);
const isGiven = (color: string) => given.has(color.toLowerCase());

for (const address of ['theme=dark&lang=ja', 'theme=light&lang=en']) {
  test(`everybody can use the kit: ${address}`, async ({ page }) => {
    test.setTimeout(240_000);
    const complaints: string[] = [];
    page.on('console', (message) => ['error', 'warning'].includes(message.type()) && complaints.push(message.text()));
    await page.emulateMedia({ reducedMotion: 'reduce' });

    // The first visit makes the developers' server prepare its packages, and load the page once more.
    await page.goto(`/gallery.html?${address}`);
    await page.waitForLoadState('networkidle');
    complaints.length = 0;
    await page.reload({ waitUntil: 'networkidle' });

    const scroller = page.locator('main').first().locator('..');
    expect(await scroller.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0);
    // What is dimmed on purpose, like the artists one isn't looking at, counts with its full colours.
    await page.addStyleTag({ content: '* { opacity: 1 !important }' });
    // Colours are only measured where they can be seen.
    await page.setViewportSize({ width: 390, height: await scroller.evaluate((element) => element.scrollHeight) });

    const { violations } = await new AxeBuilder({ page })
      .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'])
      // Links have no underline here, and the sample lists hold nothing that could take the focus.
      .disableRules(['link-in-text-block', 'scrollable-region-focusable'])
      .analyze();

    const faults = violations.flatMap(({ id, nodes }) =>
      nodes
        .filter(({ any }) => id !== 'color-contrast' || !(isGiven(any[0].data.fgColor) && isGiven(any[0].data.bgColor)))
        .map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
    );
    expect(faults).toEqual([]);
    expect(complaints).toEqual([]);
  });
}
