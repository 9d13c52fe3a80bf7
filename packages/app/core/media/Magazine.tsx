/*
 * Loads a PDF and shows its pages with fading controls above them. Nothing loads until the stage
 * has a size; then the document gives the page count, the pages are mounted, and the first one
 * drawn ends the loading state and starts a short swipe hint. The current page belongs to the
 * parent, so it outlives this component, whose other state starts afresh when `PDFPlayer` opens
 * its modal again.
 */
import Box from '@mui/material/Box';
import Slider from '@mui/material/Slider';
import Typography from '@mui/material/Typography';
import { bottomInset, IconButton, Icons } from 'morvel-ui';
import { useEffect, useRef, useState } from 'react';
import { Document } from 'react-pdf';
import { useTranslator } from '~/locales/useTranslator';
import { captureError } from '../reports/captureError';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import { LoadingImage } from '../widgets/LoadingImage';
import { MagazinePages } from './MagazinePages';
import { MediaUnavailable } from './MediaUnavailable';
import type { Renderer } from './pdfRenderer';
import { useElementSize } from './useElementSize';
import { useTap } from './useTap';

interface MagazineProps {
  url: string;
  /**
   * Passed to react-pdf as `options`. Keep it the same object between renders, as a new one can
   * make the document load again.
   */
  renderer: Renderer;
  /** Index of the current page, from 0. */
  index: number;
  /**
   * Called by the carousel and by the slider. The slider counts from 1, so its page 8 arrives here
   * as 7, and the counter then reads 8 again.
   */
  onTurn: (index: number) => void;
  onClose: () => void;
}

/** The pages of a PDF to swipe through. A tap shows or hides the close button and the page slider. */
export function Magazine({ url, renderer, index, onTurn, onClose }: MagazineProps) {
  const { t } = useTranslator();
  const stage = useRef<HTMLDivElement>(null);
  const size = useElementSize(stage);
  const [numPages, setNumPages] = useState(0);
  // Only shown while no page has been drawn. A later failure, such as a page that can't be
  // rendered, is reported but leaves the readable pages in place.
  const [failed, setFailed] = useState(url === '');
  const [drawn, setDrawn] = useState(false);
  const [hintVisible, setHintVisible] = useState(false);
  const [controlsVisible, setControlsVisible] = useState(false);
  // Goes on the box around the pages alone. The bars lie outside it, so using the close button or
  // the slider doesn't also count as a tap.
  const tap = useTap(() => setControlsVisible((visible) => !visible));

  useEffect(() => {
    if (!hintVisible) return;
    // The bars are shown together with the hint, so they too fade after this second unless a tap
    // or the keyboard has called them up.
    const timer = setTimeout(() => setHintVisible(false), 1000);
    return () => clearTimeout(timer);
  }, [hintVisible]);

  function fail(error: Error, tag: string) {
    setFailed(true);
    captureError(error, tag);
  }

  function onDrawn() {
    // Each page reports its rendering, also the neighbours and pages reached later. Without this
    // check the hint would come back with them.
    if (drawn) return;
    setDrawn(true);
    setHintVisible(true);
  }

  // Until a page has been rendered, the close button must stay visible.
  const shown = hintVisible || controlsVisible || !drawn;

  return (
    // Hidden bars can still be focused by keyboard, and appear then.
    <Box ref={stage} onFocus={({ target }) => target.matches(':focus-visible') && setControlsVisible(true)} sx={container}>
      {size && (
        <Box {...tap} sx={{ height: '100%' }}>
          <Document
            file={url}
            options={renderer}
            loading=""
            error=""
            noData=""
            onLoadSuccess={(document) => setNumPages(document.numPages)}
            onLoadError={(error) => fail(error, 'PDFPlayerOnLoadError')}
          >
            {numPages > 0 && (
              <MagazinePages
                numPages={numPages}
                index={index}
                size={size}
                drawn={drawn}
                onTurn={onTurn}
                onDrawn={onDrawn}
                onError={(error) => fail(error, 'PDFPlayerOnRenderError')}
              />
            )}
          </Document>
        </Box>
      )}
      {!drawn && (
        <Box sx={{ position: 'absolute', inset: 0, display: 'grid', placeItems: 'center', pointerEvents: 'none' }}>
          {failed ? <MediaUnavailable /> : <LoadingImage />}
        </Box>
      )}
      {hintVisible && numPages > 1 && (
        <Box sx={hint}>
          <Icons.ArrowBack fontSize="xLarge" />
          <Typography sx={{ fontSize: 16, fontWeight: 'bold' }}>{t('rightSwipe')}</Typography>
        </Box>
      )}
      <Box sx={{ ...bar, ...(shown && visible), top: safeAreaStyles.safeAreaTop, p: 2 }}>
        <IconButton.Close onClick={onClose} color="white" bgcolor="rgba(0, 0, 0, 0.9)" />
      </Box>
      {numPages > 0 && (
        <Box sx={{ ...bar, ...(shown && visible), bottom: 0 }}>
          <Typography component="p" aria-live="polite" sx={counter}>
            {`${index + 1} / ${numPages}`}
          </Typography>
          <Box sx={sliderBar}>
            <Slider
              aria-label={t('pageNumber')}
              min={1}
              max={numPages}
              value={index + 1}
              onChange={(_, page) => onTurn(page - 1)}
            />
          </Box>
        </Box>
      )}
    </Box>
  );
}

/**
 * The bars and the hint are positioned against this box, so on a wide window they stay within its
 * 600 pixels.
 */
const container = {
  position: 'fixed',
  inset: 0,
  width: '100%',
  maxWidth: 600,
  mx: 'auto',
  overflow: 'hidden',
  bgcolor: 'background.default',
} as const;

const hint = {
  position: 'absolute',
  top: 250,
  left: 0,
  right: 0,
  zIndex: 2000,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 3,
  width: 200,
  height: 200,
  mx: 'auto',
  borderRadius: 1,
  bgcolor: 'rgba(0, 0, 0, 0.6)',
  '& .MuiTypography-root, & svg': { color: 'white' },
  pointerEvents: 'none',
} as const;

/**
 * Must be spread after `bar` to override its opacity. Only the children take taps; the empty space
 * beside them still lets a tap through to the page.
 */
const visible = { opacity: 1, '& > *': { pointerEvents: 'auto' } } as const;

/**
 * Hidden by opacity rather than `display`, which would take the controls out of keyboard reach.
 * Without `pointerEvents: 'none'` the unseen buttons would catch taps meant for the page.
 */
const bar = {
  position: 'absolute',
  left: 0,
  right: 0,
  zIndex: 1,
  opacity: 0,
  pointerEvents: 'none',
  transition: 'opacity 0.5s',
} as const;

/**
 * With `content-box`, padding is added to the 50 pixels instead of shrinking the room for the
 * slider.
 */
const sliderBar = {
  ...bottomInset,
  display: 'flex',
  alignItems: 'center',
  boxSizing: 'content-box',
  height: 50,
  px: 5,
  bgcolor: 'grey.100',
} as const;

const counter = {
  display: 'grid',
  placeItems: 'center',
  width: 128,
  height: 37,
  mx: 'auto',
  mb: 3,
  bgcolor: 'rgba(255, 255, 255, 0.6)',
  color: 'black',
  fontSize: 14,
  fontWeight: 'bold',
} as const;
