import { IconButton } from 'morvel-ui';
import type { MouseEventHandler } from 'react';

/** The plus button at the end of a balance, for more points or tickets. */
export const GetMoreButton = (props: { href?: string; onClick: MouseEventHandler }) => (
  <IconButton.Plus
    size="xSmall"
    {...props}
    bgcolor="primary.main"
    sx={{ position: 'absolute', right: -4, width: 24, height: 24, svg: { color: 'white' } }}
  />
);
