import { keyframes } from '@mui/material/styles';

/** The steady light behind super-rare cards. */
export const rareGlow = (blur: number) => `0 0 ${blur}px #ffe600`;

/** Above the turning card, so that its front comes out of the light. */
export const whiteCardKeyframes = keyframes({ '0%, 60%': { opacity: 1 }, '100%': { opacity: 0 } });

/** Only `transform` and `opacity` change, so that the browser renders the glow just once, at its largest. */
export const commonLightKeyframes = keyframes({
  '0%': { transform: 'scale(1)', opacity: 1 },
  '30%': { transform: 'scale(0.5)', opacity: 1 },
  '60%, 100%': { transform: 'scale(0.2)', opacity: 0 },
});

export const rareCardKeyframes = keyframes({ '0%, 90%': { opacity: 1 }, '100%': { opacity: 0 } });

/** Shrinks to the card, then fills the screen. */
export const rareLightKeyframes = keyframes({
  '0%': { transform: 'scale(2.4)', opacity: 1 },
  '15%': { transform: 'scale(1)', opacity: 1 },
  '42%': { transform: 'scale(3.5)', opacity: 1 },
  '50%, 90%': { transform: 'scale(30)', opacity: 1 },
  '100%': { transform: 'scale(30)', opacity: 0 },
});

export const riseKeyframes = keyframes({ from: { transform: 'translateY(80vh) rotate(6deg)' } });

export const fadeInKeyframes = keyframes({ from: { opacity: 0 } });

export const popKeyframes = keyframes({ from: { transform: 'scale(0)', opacity: 0 }, '60%': { transform: 'scale(1.25)' } });

/** Fades the full-screen scene of a new super-rare item in, and out again. */
export const sceneKeyframes = keyframes({ '0%, 100%': { opacity: 0 }, '10%, 88%': { opacity: 1 } });

export const growKeyframes = keyframes({ from: { transform: 'scale(0.8)', opacity: 0 } });

export const twinkleKeyframes = keyframes({
  '0%, 100%': { transform: 'scale(0)', opacity: 0 },
  '50%': { transform: 'scale(1) rotate(45deg)', opacity: 1 },
});

export const shineKeyframes = keyframes({
  from: { transform: 'translateX(-120%) skewX(-20deg)' },
  '60%, to': { transform: 'translateX(220%) skewX(-20deg)' },
});

export const spinKeyframes = keyframes({ to: { transform: 'rotate(1turn)' } });
