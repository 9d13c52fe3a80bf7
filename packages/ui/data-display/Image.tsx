import type { ComponentProps } from 'react';

/** A plain image. Without `alt` it counts as decoration, and screen readers skip it. */
export function Image({ alt = '', ...rest }: ComponentProps<'img'>) {
  return <img alt={alt} {...rest} />;
}
