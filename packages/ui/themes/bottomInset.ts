/**
 * Style for what stands lowest on the screen: it ends above the bar that phones draw there, and its own colour or picture goes on
 * below it.
 */
export const bottomInset = { borderBottom: 'var(--sab) solid transparent' } as const;
