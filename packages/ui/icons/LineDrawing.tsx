import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon';

export type IconProps = SvgIconProps;

/** What all line icons share. Their lines have the icon's colour. */
export function LineDrawing({ children, weight = 1.75, ...box }: IconProps & { weight?: number }) {
  return (
    <SvgIcon {...box}>
      <g fill="none" stroke="currentColor" strokeWidth={weight} strokeLinecap="round" strokeLinejoin="round">
        {children}
      </g>
    </SvgIcon>
  );
}
