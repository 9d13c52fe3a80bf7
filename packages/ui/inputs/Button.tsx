import MuiButton, { type ButtonProps } from '@mui/material/Button';
import { Children } from 'react';

export type { ButtonProps };

/**
 * The library's, whose words would stand beside its icons. In a page that the browser translates, such words stay as they were,
 * or end the page; in an element of their own they change.
 */
export const Button = (({ children, ...props }: ButtonProps) => {
  const parts = Children.toArray(children);
  const isText = parts.length && parts.every((part) => typeof part !== 'object');
  return <MuiButton {...props}>{isText ? <span>{parts.join('')}</span> : children}</MuiButton>;
}) as typeof MuiButton;
