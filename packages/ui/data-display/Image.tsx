import type { ComponentProps } from 'react';

/** A plain picture. Without `alt` it counts as decoration, and screen readers pass it by. */
export function Image({ alt = '', ...rest }: ComponentProps<'img'>) {
  return <img alt={alt} {...rest} />;
}
