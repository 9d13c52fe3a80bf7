/** The safe area insets, as CSS lengths; 0 on devices without a notch or home indicator. */
export const safeAreaStyles = {
  safeAreaTop: 'var(--sat)',
  safeAreaBottom: 'var(--sab)',
  negativeSafeAreaTop: 'calc(-1 * var(--sat))',
} as const;
