/** Height, margin above and margin below: together the line that the text will take. */
export const skeletonVariants = {
  h1: [32, 2, 2],
  h2: [24, 4, 4],
  h3: [20, 4, 4],
  h4: [18, 5, 5],
  h5: [16, 4, 4],
  h6: [15, 5, 4],
  subtitle1: [13, 4, 3],
  subtitle2: [11, 3, 2],
  body1: [15, 7, 6],
  body2: [13, 4, 3],
  caption: [11, 3, 2],
  overline: [10, 1, 1],
  button: [14, 3, 3],
  large: [20, 4, 4],
  medium: [15, 4, 4],
  small: [10, 4, 4],
} as const satisfies Record<string, readonly [height: number, marginTop: number, marginBottom: number]>;

export type SkeletonVariant = keyof typeof skeletonVariants;
