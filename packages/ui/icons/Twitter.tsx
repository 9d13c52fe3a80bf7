import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export const bird =
  'M1.8 18.7c2.4.2 4.6-.5 6.5-1.9-2-.1-3.6-1.3-4.3-3.2.6.1 1.2.1 1.8-.1C3.6 12.9 2.3 11 2.3 8.9c.6.3 1.2.5 1.9.5C2.2 7.8 1.7 5.4 2.8 3.3c2.4 2.9 5.5 4.5 9.3 4.7C11.4 4.9 13.7 2.3 16.6 2.3c1.3 0 2.5.5 3.4 1.5l3-1.2-1.9 2.9 2.1-.3-2.1 2.2C21.4 14.8 16.2 21.5 8.7 21.5c-2.5 0-4.9-.9-6.9-2.8z';

/** `color` is a colour name of the theme, a palette path or a colour code. */
export function Twitter({ color = '#00acee', ...box }: Omit<IconProps, 'color'> & { color?: string }) {
  return (
    <SvgIcon color={color as IconProps['color']} {...box}>
      <path d={bird} />
    </SvgIcon>
  );
}
