import Typography, { type TypographyProps } from '@mui/material/Typography';
import type { ElementType, ReactNode } from 'react';

/** Settings of a field's title line; `children` replaces the translated title. */
export type TitleProps = TypographyProps & { component?: ElementType };

interface FieldTitleProps {
  id?: string;
  /** Id of the input that a tap on the title focuses. */
  htmlFor?: string;
  color?: string;
  titleProps?: TitleProps;
  children?: ReactNode;
}

export function FieldTitle({ id, htmlFor, color = 'text.secondary', titleProps = {}, children }: FieldTitleProps) {
  return (
    <Typography
      id={id}
      variant="subtitle1"
      component={htmlFor ? 'label' : 'div'}
      {...(htmlFor && { htmlFor })}
      color={color}
      {...titleProps}
      sx={[{ display: 'block' }, titleProps.sx ?? []].flat()}
    >
      {titleProps.children ?? children}
    </Typography>
  );
}
