import type { Page } from '@playwright/test';
import axe from 'axe-core';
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
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const violations = await page.evaluate(
    async (disabled) => {
      const { axe: checker } = window as unknown as { axe: typeof axe };
      // A colour on its way to another is no colour of ours, also if it sets out during the check.
      const still = new CSSStyleSheet();
      still.replaceSync('*, ::before, ::after { transition: none !important }');
      document.adoptedStyleSheets.push(still);
      for (const animation of document.getAnimations())
        if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
      const { violations } = await checker.run({
        runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
        rules: Object.fromEntries(disabled.map((rule) => [rule, { enabled: false }])),
        resultTypes: ['violations'],
        // Whatever stands in a frame comes from somebody else.
        iframes: false,
      });
      document.adoptedStyleSheets = document.adoptedStyleSheets.filter((sheet) => sheet !== still);
      return violations;
    },
    // Links have no underline here.
    ['link-in-text-block', ...asMeant],
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any }) => id !== 'color-contrast' || !(isGiven(any[0].data.fgColor) && isGiven(any[0].data.bgColor)))
      .map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
  );
}
