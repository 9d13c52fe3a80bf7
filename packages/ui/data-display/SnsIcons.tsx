import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon';
import facebook from 'simple-icons/icons/facebook.svg?raw';
import instagram from 'simple-icons/icons/instagram.svg?raw';
import tiktok from 'simple-icons/icons/tiktok.svg?raw';
import youtube from 'simple-icons/icons/youtube.svg?raw';
import { bird } from '../icons/Twitter';

/** An outlined circle around a mark that is drawn on a field of 24 by 24. */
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

export const Facebook = snsIcon(pathOf(facebook));
export const Instagram = snsIcon(pathOf(instagram));
export const Tiktok = snsIcon(pathOf(tiktok));
export const Twitter = snsIcon(bird);
export const Youtube = snsIcon(pathOf(youtube));
/** An arrow that leaves its tray. */
export const Share = snsIcon('M11 16V5.4L7.7 8.7 6.3 7.3 12 1.6l5.7 5.7-1.4 1.4L13 5.4V16zM3 13h2v7h14v-7h2v9H3z');
