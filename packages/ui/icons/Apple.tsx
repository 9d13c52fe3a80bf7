import mark from 'simple-icons/icons/apple.svg?raw';
import { brandIcon } from './brandIcon';
import type { IconProps } from './LineDrawing';

const Mark = brandIcon(mark);

/** The sign-in button stands on white in dark mode (`isDark`) and on a near-white grey in light mode. */
export function Apple({ isDark, color, ...box }: Omit<IconProps, 'color'> & { color?: string; isDark?: boolean }) {
  return <Mark color="inherit" htmlColor={color ?? (isDark ? '#000000' : '#121212')} {...box} />;
}
