import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

const gold = { rim: '#E5A823', face: '#FAD862', letter: '#8A5A00' };
const blue = { rim: '#0F2F7A', face: '#1640A1', letter: '#F1F5F6' };

/** The coin of the prepaid points. With `unique` it is blue, like the other marks on owned items. */
export function Point({ unique, ...box }: IconProps & { unique?: boolean }) {
  const coin = unique ? blue : gold;
  return (
    <SvgIcon {...box}>
      <circle cx="12" cy="12" r="11" fill={coin.rim} />
      <circle cx="12" cy="12" r="9" fill={coin.face} />
      <path
        d="M9.8 17V7.2h2.9a2.9 2.9 0 0 1 0 5.8H9.8"
        fill="none"
        stroke={coin.letter}
        strokeWidth="2"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </SvgIcon>
  );
}
