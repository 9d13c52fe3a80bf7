import { IconButton } from 'morvel-ui';
import type { ComponentProps, SyntheticEvent } from 'react';

/** The like button of a card that is itself a link: a tap on it neither opens the card nor drags the strip around it. */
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
