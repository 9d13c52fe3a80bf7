import MuiIconButton, { type IconButtonProps as MuiIconButtonProps } from '@mui/material/IconButton';
import type { Theme } from '@mui/material/styles';
import { type ComponentType, type ElementType, useContext } from 'react';
import type { IconProps } from '../../icons/LineDrawing';
import { IconButtonNames } from './IconButtonNames';
import { type IconButtonMember, rowOf } from './iconButtonTable';

type IconButtonProps = Omit<MuiIconButtonProps, 'color' | 'children'> & {
  /** A palette path or a colour code; a colour name of the theme where the button itself takes it. */
  color?: string;
  /** Stays the same while the pointer is over the button. */
  bgcolor?: string;
  component?: ElementType;
  href?: string;
  target?: string;
  rel?: string;
  /** Takes its accessible name from another button: a cross that removes something isn't "Close". */
  named?: IconButtonMember;
};

const boxes = {
  // The size isn't set under "svg", since callers use that key to colour the icon and would replace it.
  filled: { padding: 0, '& > svg': { width: '100%', height: '100%' } },
  bar: { padding: 0, width: 24, height: 24 },
};

/** Makes the icon button that a row of the table describes. `OwnProps` are further props of its icon. */
export function createIconButton<OwnProps extends object = object>(member: IconButtonMember, Icon: ComponentType<IconProps>) {
  const row = rowOf(member);

  return function IconButton(props: IconButtonProps & OwnProps) {
    const name = useContext(IconButtonNames);
    const {
      named = member,
      color = row.fallback,
      bgcolor,
      size = row.size,
      sx,
      liked,
      unique,
      isDark,
      ...rest
    } = props as IconButtonProps & { liked?: boolean; unique?: boolean; isDark?: boolean };

    const iconColor = { icon: color, iconElseText: color ?? 'inherit' }[row.color as 'icon'];
    const style = {
      // The icon has its own colour, which doesn't change when the button is disabled.
      '&.Mui-disabled': { opacity: 0.4, bgcolor },
      ...(row.box ? boxes[row.box] : bgcolor && { '&, :hover': { bgcolor } }),
      ...(iconColor && { svg: { color: iconColor } }),
      ...(row.color === 'like' && { color: liked ? 'like.tap' : 'inherit' }),
    };
    const toButton = row.color === 'button' || row.color === 'buttonAndIcon';
    const toIcon = row.color === 'mark' || row.color === 'buttonAndIcon';
    const iconProps: Record<string, unknown> = {
      ...(row.own && { [row.own]: { liked, unique, isDark }[row.own] }),
      ...(toIcon && color && { color }),
      ...(row.keepsColor && color && { sx: { color } }),
    };

    return (
      <MuiIconButton
        aria-label={name(named)}
        aria-pressed={liked}
        size={size}
        {...(toButton && color && { color: color as MuiIconButtonProps['color'] })}
        {...rest}
        // Not a list: a caller's "svg" replaces the icon's colour, where a list would mix the two.
        sx={(theme: Theme) =>
          Object.assign({}, style, ...[sx].flat().map((own) => (typeof own === 'function' ? own(theme) : own)))
        }
      >
        <Icon {...iconProps} />
      </MuiIconButton>
    );
  };
}
