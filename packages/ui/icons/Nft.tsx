/*
 * Draws an N in a hexagon, either as plain lines or in fixed colours. Without `filledColor`
 * LineDrawing styles the whole mark; with it SvgIcon gets a blue hexagon and a white letter.
 */
import SvgIcon from '@mui/material/SvgIcon';
import { type IconProps, LineDrawing } from './LineDrawing';

/**
 * The outline and the letter are separate so that the filled variant can colour them differently.
 * Both start with an absolute M, so joined they still form one valid path.
 */
const hexagon = 'M12 2 20.7 7v10L12 22l-8.7-5V7z';
const letter = 'M9.3 15.5v-7l5.4 7v-7';

/** `filledColor` marks an item that already is an NFT. */
export function Nft({ filledColor, ...box }: IconProps & { filledColor?: boolean }) {
  if (!filledColor) {
    return (
      <LineDrawing {...box}>
        <path d={hexagon + letter} />
      </LineDrawing>
    );
  }
  // These shapes set their own fill and stroke, so a `color` from the caller doesn't show here.
  return (
    <SvgIcon {...box}>
      <g strokeWidth="2" strokeLinecap="round" strokeLinejoin="round">
        <path d={hexagon} fill="#1640A1" stroke="#1640A1" />
        <path d={letter} fill="none" stroke="#FFFFFF" />
      </g>
    </SvgIcon>
  );
}
