import Box from '@mui/material/Box';
import { useEffect, useState } from 'react';
import { Page } from 'react-pdf';
import { type ReactZoomPanPinchRef, TransformComponent, TransformWrapper } from 'react-zoom-pan-pinch';
import { useCarousel } from '../widgets/useCarousel';

interface MagazinePagesProps {
  numPages: number;
  /** Index of the current page, from 0. */
  index: number;
  size: { width: number; height: number };
  /** A page has been rendered. */
  drawn: boolean;
  onTurn: (index: number) => void;
  onDrawn: () => void;
  onError: (error: Error) => void;
}

/** Below this scale the reader meant to turn pages, not to zoom. */
const minZoom = 1.2;

/** In pixels; phones refuse larger canvases. */
const maxCanvasWidth = 3200;

/** A looping carousel of the PDF's pages. Zoomed in, a drag moves the page instead of turning it. */
export function MagazinePages({ numPages, index, size, drawn, onTurn, onDrawn, onError }: MagazinePagesProps) {
  const { width, height } = size;
  const [scale, setScale] = useState(1);
  const [pinching, setPinching] = useState(false);
  const zoomed = pinching || scale > 1;
  // The neighbouring pages wait until the first one can be read.
  const overscan = drawn ? 1 : 0;
  const [carousel, api] = useCarousel({ loop: true, watchDrag: !zoomed && numPages > 1 }, onTurn);

  useEffect(() => {
    // Where the reader left off, or the page chosen by the slider.
    if (api && api.selectedScrollSnap() !== index) api.scrollTo(index, true);
  }, [api, index]);

  function onZoomStop({ state, resetTransform }: ReactZoomPanPinchRef) {
    setPinching(false);
    const isZoom = state.scale >= minZoom;
    setScale(isZoom ? state.scale : 1);
    if (!isZoom) resetTransform();
  }

  return (
    <TransformWrapper
      minScale={1}
      panning={{ disabled: !zoomed }}
      doubleClick={{ disabled: true }}
      onPinchStart={() => setPinching(true)}
      onPinchStop={onZoomStop}
      onZoomStop={onZoomStop}
    >
      <TransformComponent wrapperStyle={size}>
        <Box ref={carousel} sx={{ ...size, overflow: 'hidden' }}>
          <Box sx={{ display: 'flex', height }}>
            {Array.from({ length: numPages }, (_, pageIndex) => {
              const distance = Math.abs(pageIndex - index);
              const isNear = Math.min(distance, numPages - distance) <= overscan;
              return (
                <Box
                  key={pageIndex}
                  role="img"
                  aria-label={`${pageIndex + 1} / ${numPages}`}
                  aria-hidden={pageIndex !== index}
                  // The width alone sets a page's size. On a window wider than the page, it would be cut off below.
                  sx={{ ...box, width, '& canvas': { width: 'auto !important', maxHeight: height } }}
                >
                  {isNear && (
                    <ZoomablePage
                      number={pageIndex + 1}
                      width={width}
                      scale={pageIndex === index ? scale : 1}
                      onDrawn={onDrawn}
                      onError={onError}
                    />
                  )}
                </Box>
              );
            })}
          </Box>
        </Box>
      </TransformComponent>
    </TransformWrapper>
  );
}

const box = { display: 'grid', placeItems: 'center', flexShrink: 0, height: '100%' } as const;

interface ZoomablePageProps extends Pick<MagazinePagesProps, 'onDrawn' | 'onError'> {
  number: number;
  width: number;
  scale: number;
}

/** One page. Zoomed in, a sharper rendering is laid over the first as soon as it is done, so that nothing flashes. */
function ZoomablePage({ number, width, scale, onDrawn, onError }: ZoomablePageProps) {
  const common = {
    pageNumber: number,
    width,
    loading: '',
    renderTextLayer: false,
    renderAnnotationLayer: false,
    onRenderError: onError,
  };
  return (
    <Box sx={{ position: 'relative' }}>
      <Page {...common} onRenderSuccess={onDrawn} />
      {scale > 1 && (
        <Box sx={{ position: 'absolute', inset: 0, '& .react-pdf__Page': { backgroundColor: 'transparent !important' } }}>
          <Page {...common} devicePixelRatio={Math.min(window.devicePixelRatio * scale, maxCanvasWidth / width)} />
        </Box>
      )}
    </Box>
  );
}
