import mark from 'simple-icons/icons/apple.svg?raw';
import { brandIcon } from './brandIcon';
import type { IconProps } from './LineDrawing';

const Mark = brandIcon(mark);

/** `isDark` comes from the sign-in button, whose background is white in dark mode and nearly white in light mode. */
export function Apple({ isDark, color, ...box }: Omit<IconProps, 'color'> & { color?: string; isDark?: boolean }) {
  const paint = color ?? (isDark === undefined ? undefined : '#000000');
  return <Mark color={paint as IconProps['color']} {...box} />;
}
