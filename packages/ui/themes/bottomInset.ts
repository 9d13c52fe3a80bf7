/**
 * Style for the lowest element on the screen: keeps its content above the phone's home indicator, and extends its background
 * below that.
 */
export const bottomInset = { borderBottom: 'var(--sab) solid transparent' } as const;
