/** What pays, sends, deletes, blocks, publishes or signs out. A `Button` with `loading` marks itself. */
export const acts = '[data-acts], [type="submit"]';
export const dialogs = '.MuiModal-root:not(.MuiModal-hidden)';

/** Changes nothing that can be seen. But browsers keep the time at which it began, and so since when a thing is on the screen. */
export const drawnStyles = {
  '@keyframes drawn': { to: { order: 0 } },
  [`${acts}, ${dialogs}`]: { animation: 'drawn 1ms forwards' },
};
