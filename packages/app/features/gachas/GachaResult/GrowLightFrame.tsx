import Box from '@mui/material/Box';
import Portal from '@mui/material/Portal';
import { useLayoutEffect, useRef, useState } from 'react';
import {
  commonLightKeyframes,
  fadeInKeyframes,
  rareCardKeyframes,
  rareGlow,
  rareLightKeyframes,
  whiteCardKeyframes,
} from './lights';
import { revealTimings } from './useResultCardReveal';

const card = { position: 'absolute', inset: 0, m: 'auto', width: 72, height: 115, borderRadius: 1 } as const;
const whiteCard = { ...card, bgcolor: 'white', pointerEvents: 'none' } as const;
const whiteLight = 'radial-gradient(closest-side, white 20%, rgba(255, 255, 255, 0.5) 50%, transparent)';

/** The light behind a card that lies face up. */
export const GrowLightFrame = ({ emphasis, blur }: { emphasis: boolean; blur: number }) =>
  emphasis && <Box sx={{ ...card, boxShadow: rareGlow(blur), animation: `${fadeInKeyframes} 400ms 300ms backwards` }} />;

/** The burst of light as a card turns. */
export function GrowLightWrapper() {
  const timing = `${revealTimings.lightCommon}ms ease both`;
  return (
    <>
      <Box sx={{ ...whiteCard, animation: `${whiteCardKeyframes} ${timing}` }} />
      <Box sx={{ ...burst, background: whiteLight, animation: `${commonLightKeyframes} ${timing}` }} />
    </>
  );
}

const burst = {
  position: 'absolute',
  inset: 'calc(50% - 257px) calc(50% - 236px)',
  pointerEvents: 'none',
} as const;

/** The long light of a super-rare item that is new to the fan; it grows beyond the page, so it needs a portal. */
export function RareGrowLightFrame() {
  const frame = useRef<HTMLDivElement>(null);
  const [centre, setCentre] = useState<{ left: number; top: number }>();
  const timing = `${revealTimings.lightRare}ms ease both`;

  useLayoutEffect(() => {
    const box = frame.current?.getBoundingClientRect();
    if (box) setCentre({ left: box.left + box.width / 2, top: box.top + box.height / 2 });
  }, []);

  return (
    <>
      <Box ref={frame} sx={{ ...whiteCard, animation: `${rareCardKeyframes} ${timing}` }} />
      {centre && (
        <Portal>
          <Box
            sx={({ zIndex }) => ({
              position: 'fixed',
              ...centre,
              // Below the highlight, which comes out of this light.
              zIndex: zIndex.modal - 1,
              width: 240,
              height: 240,
              m: '-120px',
              pointerEvents: 'none',
              background: 'radial-gradient(closest-side, white 25%, rgba(255, 255, 255, 0.5) 50%, transparent)',
              animation: `${rareLightKeyframes} ${timing}`,
            })}
          />
        </Portal>
      )}
    </>
  );
}
