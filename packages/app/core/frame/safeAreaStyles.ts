/** The room that the device needs for itself; nothing where it needs none. */
export const safeAreaStyles = {
  safeAreaTop: 'env(safe-area-inset-top, 0px)',
  safeAreaBottom: 'env(safe-area-inset-bottom, 0px)',
  negativeSafeAreaTop: 'calc(-1 * env(safe-area-inset-top, 0px))',
} as const;
