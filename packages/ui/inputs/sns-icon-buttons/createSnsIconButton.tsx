import MuiIconButton, { type IconButtonProps as MuiIconButtonProps } from '@mui/material/IconButton';
import type { SvgIconProps } from '@mui/material/SvgIcon';
import type { ComponentType, ElementType } from 'react';

export interface SNSIconButtonProps extends Omit<MuiIconButtonProps, 'color' | 'children'> {
  color?: string;
  /** Stays the same while the pointer is over the button. */
  bgcolor?: string;
  component?: ElementType;
  href?: string;
  target?: string;
  rel?: string;
}

/** A button exactly as large as its mark. */
export function createSnsIconButton(name: string, Icon: ComponentType<SvgIconProps>) {
  return function SNSIconButton({ color = 'inherit', bgcolor, sx = [], ...rest }: SNSIconButtonProps) {
    return (
      <MuiIconButton
        aria-label={name}
        {...rest}
        sx={[{ '&, :hover': { bgcolor }, svg: { color }, p: 0, width: 'fit-content', height: 'fit-content' }, sx].flat()}
      >
        <Icon />
      </MuiIconButton>
    );
  };
}
