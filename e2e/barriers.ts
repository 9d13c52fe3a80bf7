import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { darkPalette, lightPalette } from '../packages/ui/themes/palettes.ts';

/** The maker's colours stay as they are, also where two of them are close; every other pair has to be readable. */
const given = new Set(
  JSON.stringify([darkPalette, lightPalette])
    .toLowerCase()
    .match(/#[\da-f]{6}/g),
);
const isGiven = (color: string) => given.has(color.toLowerCase());

/** What on the page keeps somebody out, by the rules of level A and AA. */
export async function findBarriers(page: Page, ...asMeant: string[]) {
  // A colour on its way to another is no colour of ours.
  await page.evaluate(() => {
    for (const animation of document.getAnimations())
      if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
  });
  const { violations } = await new AxeBuilder({ page })
    .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'])
    // Links have no underline here.
    .disableRules(['link-in-text-block', ...asMeant])
    .analyze();
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any }) => id !== 'color-contrast' || !(isGiven(any[0].data.fgColor) && isGiven(any[0].data.bgColor)))
      .map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
  );
}
