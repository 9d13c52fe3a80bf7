import type { CSSObject } from '@mui/material/styles';

/**
 * Changes nothing that can be seen. As long as it runs, whatever opened over the page is new to the user: browsers keep
 * the time, also of what is kept mounted while it is closed.
 */
export const opening: CSSObject = {
  '@keyframes opening': { to: { order: 0 } },
  animation: 'opening 500ms',
};

/** When something opened that is still new, on the clock of the events; else undefined. */
export function newSince(element: Element) {
  const [animation] = element.closest('.MuiModal-root')?.getAnimations() ?? [];
  return animation && Number(animation.startTime ?? performance.now());
}
