import MuiButton, { type ButtonProps } from '@mui/material/Button';
import { Children } from 'react';

export type { ButtonProps };

/**
 * MUI's button, with its text in an element of its own. Beside an icon, React couldn't update a bare text that the browser's
 * translation has replaced, or would crash.
 */
export const Button = (({ children, ...props }: ButtonProps) => {
  const parts = Children.toArray(children);
  const isText = parts.length && parts.every((part) => typeof part !== 'object');
  return <MuiButton {...props}>{isText ? <span>{parts.join('')}</span> : children}</MuiButton>;
}) as typeof MuiButton;
