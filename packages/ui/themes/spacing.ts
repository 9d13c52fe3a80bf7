const steps = [0, 4, 8, 12, 16, 20, 24, 32, 40, 48];

/** Pixels of a spacing step. Words like "auto" stay as they are. */
export function spacing(step: number | string): number | string {
  if (typeof step === 'string') return step;
  const size = Math.abs(step);
  const below = steps[Math.floor(size)] ?? 48;
  // MUI asks for half steps.
  const above = steps[Math.ceil(size)] ?? 48;
  const pixels = below + (above - below) * (size % 1);
  return step < 0 ? -pixels : pixels;
}
