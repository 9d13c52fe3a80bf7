import type { Page } from '@playwright/test';
import axe from 'axe-core';
import { darkPalette, lightPalette } from '../packages/ui/themes/palettes.ts';

/** Colours of the palettes. Pairs of them are accepted as they are; every other pair must have enough contrast. */
const paletteColors = new Set(
  JSON.stringify([darkPalette, lightPalette])
    .toLowerCase()
    .match(/#[\da-f]{6}/g),
);
const isPaletteColor = (color: string) => paletteColors.has(color.toLowerCase());

/** Runs axe on the page, with the WCAG rules of levels A and AA. `ignoredRules` are those that the page breaks on purpose. */
export async function findAccessibilityIssues(page: Page, ...ignoredRules: string[]) {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const violations = await page.evaluate(
    async (disabled) => {
      const { axe: checker } = window as unknown as { axe: typeof axe };
      // Colours are measured after transitions, not halfway through.
      const noTransitions = document.createElement('style');
      noTransitions.textContent = '*, ::before, ::after { transition: none !important }';
      document.head.append(noTransitions);
      for (const animation of document.getAnimations())
        if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
      const { violations } = await checker.run({
        runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
        rules: Object.fromEntries(disabled.map((rule) => [rule, { enabled: false }])),
        resultTypes: ['violations'],
        // Frames show pages of other sites.
        iframes: false,
      });
      noTransitions.remove();
      return violations;
    },
    // Links have no underline here.
    ['link-in-text-block', ...ignoredRules],
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(
        ({ any }) => id !== 'color-contrast' || !(isPaletteColor(any[0].data.fgColor) && isPaletteColor(any[0].data.bgColor)),
      )
      .map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
  );
}
