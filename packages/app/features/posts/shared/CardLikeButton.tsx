import { IconButton } from 'morvel-ui';
import type { ComponentProps, SyntheticEvent } from 'react';

/** The like button of a card that is itself a link: a tap on it neither opens the card nor drags the strip around it. */
export const CardLikeButton = ({ onClick, ...heart }: ComponentProps<typeof IconButton.Like>) => (
  <IconButton.Like
    {...heart}
    onMouseDown={stopPropagation}
    onTouchStart={stopPropagation}
    onClick={(event) => {
      stopPropagation(event);
      event.preventDefault();
      onClick?.(event);
    }}
  />
);

const stopPropagation = (event: SyntheticEvent) => event.stopPropagation();
