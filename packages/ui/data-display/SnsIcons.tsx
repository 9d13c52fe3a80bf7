import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon';
import instagram from 'simple-icons/icons/instagram.svg?raw';
import tiktok from 'simple-icons/icons/tiktok.svg?raw';
import youtube from 'simple-icons/icons/youtube.svg?raw';
import { bird } from '../icons/Twitter';

/** Makes an icon of a brand's mark in an outlined circle. `mark` is a path for a view box of 24 by 24. */
function snsIcon(mark: string) {
  return function SnsIcon(props: SvgIconProps) {
    return (
      <SvgIcon viewBox="0 0 35 35" {...props}>
        <circle cx="17.5" cy="17.5" r="17" fill="none" stroke="currentColor" />
        <path d={mark} transform="translate(8.5 8.5) scale(.75)" />
      </SvgIcon>
    );
  };
}

const pathOf = (file: string) => /\sd="([^"]+)"/.exec(file)?.[1] ?? '';

/** Only the letter, since the brand's full mark is a disc itself. */
export const Facebook = snsIcon(
  'M13.6 22.5v-9h3.1l.5-3.6h-3.6V7.6c0-1.1.4-1.8 1.9-1.8h1.9V2.6c-.4-.1-1.5-.2-2.8-.2-2.8 0-4.7 1.7-4.7 4.8v2.7H6.8v3.6h3.1v9z',
);
export const Instagram = snsIcon(pathOf(instagram));
export const Tiktok = snsIcon(pathOf(tiktok));
export const Twitter = snsIcon(bird);
export const Youtube = snsIcon(pathOf(youtube));
/** An arrow pointing out of a box. */
export const Share = snsIcon('M11 16V5.4L7.7 8.7 6.3 7.3 12 1.6l5.7 5.7-1.4 1.4L13 5.4V16zM3 13h2v7h14v-7h2v9H3z');
