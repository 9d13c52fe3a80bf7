import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { type CSSProperties, type MouseEventHandler, type SyntheticEvent, useState } from 'react';
import { Question } from '../icons/Question';
import { type ItemImageSize, itemImageSizes } from './itemImageSizes';

interface ItemImageAreaProps {
  src?: string;
  /** The item's title, for screen readers: without it, all images of a list would have the same name. */
  alt?: string;
  /** The fan doesn't own the item: a question mark over its faint image. */
  noItem?: boolean;
  fullWidth?: boolean;
  size?: ItemImageSize;
  href?: string;
  onClick?: MouseEventHandler<HTMLElement>;
  alignItems?: CSSProperties['alignItems'];
}

export function ItemImageArea(props: ItemImageAreaProps) {
  const { src, alt = 'item_image', noItem, fullWidth, size = 'medium', href, onClick, alignItems = 'center' } = props;
  const { width, height, icon } = itemImageSizes[size];
  const [loaded, setLoaded] = useState<string>();
  const sx = {
    position: 'relative',
    display: 'flex',
    justifyContent: 'center',
    alignItems,
    flexShrink: 0,
    width: fullWidth ? '100%' : width,
    height,
    // Grey like the placeholder until the image is there, so that nothing flashes.
    ...(src && src !== loaded && { bgcolor: 'grey.100' }),
  } as const;

  const picture = (
    <>
      {src && (
        <Box
          component="img"
          src={src}
          alt={alt}
          loading="lazy"
          // Once it is decoded, the image replaces the grey at once.
          decoding={src === loaded ? 'sync' : 'async'}
          onLoad={({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
            // At `load` the image isn't decoded yet, which takes a while for a large one. A broken one ends the wait as well.
            const show = () => setLoaded(src);
            currentTarget.decode().then(show, show);
          }}
          sx={{ width: '100%', maxHeight: '100%', objectFit: 'contain', opacity: noItem ? 0.05 : undefined }}
        />
      )}
      {noItem && (
        <Box sx={{ position: 'absolute', inset: 0, display: 'grid', placeItems: 'center' }}>
          <Question fontSize={icon} sx={{ color: 'grey.600' }} />
        </Box>
      )}
    </>
  );

  // Within a card that is a link itself, the image must not be a second button.
  if (!href && !onClick) return <Box sx={sx}>{picture}</Box>;

  return (
    <ButtonBase disableRipple={!href} {...(href && { href })} onClick={onClick} sx={sx}>
      {picture}
    </ButtonBase>
  );
}
