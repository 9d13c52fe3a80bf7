import type { ComponentProps, SyntheticEvent } from 'react';
import { IconButton } from 'morvel-ui';

/** The heart of a card that leads somewhere: neither the card nor a strip that can be dragged takes its tap for their own. */
export const CardHeart = ({ onClick, ...heart }: ComponentProps<typeof IconButton.Like>) => (
  <IconButton.Like
    {...heart}
    onMouseDown={keepToItself}
    onTouchStart={keepToItself}
    onClick={(event) => {
      keepToItself(event);
      event.preventDefault();
      onClick?.(event);
    }}
  />
);

const keepToItself = (event: SyntheticEvent) => event.stopPropagation();
