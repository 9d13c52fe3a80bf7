/** The room that the device needs for itself; nothing where it needs none. */
export const safeAreaStyles = {
  safeAreaTop: 'var(--sat)',
  safeAreaBottom: 'var(--sab)',
  negativeSafeAreaTop: 'calc(-1 * var(--sat))',
} as const;
