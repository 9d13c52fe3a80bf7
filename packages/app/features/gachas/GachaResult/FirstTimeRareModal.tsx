/*
 * Presents one card on a full-screen stage: two layers of rays turning against each other, the
 * picture with a sweep of light and stars around it, then the title, rarity and copy number. It
 * has neither state nor a timer: it is open while rewardItem is defined, and the skip button and
 * the modal's own close both call onSkip. The styles below are constants, with keyframes from
 * lights and the length of the entry taken from revealTimings.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, EmphasizedNumber, Image, Modal } from 'morvel-ui';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import { useTranslator } from '~/locales/useTranslator';
import type { ResultCard } from '../shared/resultCards';
import { growKeyframes, rareGlow, sceneKeyframes, shineKeyframes, spinKeyframes, twinkleKeyframes } from './lights';
import { revealTimings } from './useResultCardReveal';

interface FirstTimeRareModalProps {
  /**
   * Undefined while there is nothing to present; the parent closes the modal by clearing it.
   */
  rewardItem: ResultCard | undefined;
  onSkip: () => void;
}

/** Fills the screen for a moment with a super-rare item that is new to the fan. */
export function FirstTimeRareModal({ rewardItem, onSkip }: FirstTimeRareModalProps) {
  const { t } = useTranslator('gachaResult');
  // The number is shown against issuedNumber: copy 3 of 100 reads "3 / 100", and "3 / ∞" if the
  // item has no issuedNumber.
  const { item, number } = rewardItem?.userItem ?? {};
  const { front } = item?.thumbnail ?? {};
  const icon = item?.rarityIconImage?.smallUri;

  return (
    <Modal bare open={!!rewardItem} onClose={onSkip} aria-label={item?.title ?? undefined} hideBackdrop>
      <Box sx={stage}>
        <Box sx={{ ...rays, animation: `${spinKeyframes} 60s linear infinite` }} />
        <Box sx={{ ...rays, rotate: '9deg', animation: `${spinKeyframes} 90s linear infinite reverse` }} />
        <Box sx={{ ...picture, height: item?.thumbnailType === 'square' ? 220 : 352 }}>
          <Box sx={{ overflow: 'hidden', height: '100%', borderRadius: 'inherit', position: 'relative' }}>
            <Image src={front?.mediumUri ?? front?.uri ?? undefined} width="100%" height="100%" style={{ objectFit: 'cover' }} />
            <Box sx={shine} />
          </Box>
          {stars.map(({ size, delay, ...position }) => (
            <Box key={delay} sx={{ ...star, ...position, width: size, height: size, animationDelay: `${delay}ms` }} />
          ))}
        </Box>
        <Typography variant="h4" component="p" sx={{ position: 'relative', px: 5, textAlign: 'center' }}>
          {item?.title}
        </Typography>
        <Stack direction="row" spacing={2} sx={{ position: 'relative', alignItems: 'center' }}>
          <Typography variant="caption">{t('rarity')}</Typography>
          {icon && <Image src={icon} height={20} />}
          <Typography variant="body2">{item?.rarity?.name}</Typography>
          <Typography variant="caption" sx={{ pl: 3 }}>
            {t('numberOfPossessions')}
          </Typography>
          <EmphasizedNumber variant="body2">{`${number ?? ''} / ${item?.issuedNumber ?? '∞'}`}</EmphasizedNumber>
        </Stack>
        <Button variant="text" onClick={onSkip} sx={skip}>
          {t('skip')}
        </Button>
      </Box>
    </Modal>
  );
}

/**
 * Opaque and fixed to the screen's edges, because the modal is bare and has no backdrop to cover
 * the page. The entry takes half of flipFirstTimeRare, so it scales with that timing: 3000 would
 * give 1500 ms.
 */
const stage = {
  position: 'fixed',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 5,
  overflow: 'hidden',
  bgcolor: 'background.default',
  animation: `${sceneKeyframes} ${revealTimings.flipFirstTimeRare / 2}ms both`,
} as const;

/**
 * The pattern repeats every 36 degrees, ten times in a full turn, so it closes without a seam. No
 * inset is set: the stage's flex centring places the square, and it turns around the middle of the
 * screen. The picture and the texts are positioned too, since these absolute layers would
 * otherwise paint over them.
 */
const rays = {
  position: 'absolute',
  width: 1100,
  height: 1100,
  flexShrink: 0,
  background: `repeating-conic-gradient(transparent 0 4deg, rgba(255, 214, 64, 0.3) 7deg, transparent 10deg 18deg,
    rgba(255, 236, 160, 0.22) 20deg, transparent 22deg 36deg)`,
  maskImage: 'radial-gradient(closest-side, black 20%, transparent)',
} as const;

/**
 * The stars are placed against this box and hang over its edges, so the clipping that keeps the
 * shine inside sits on an inner box. The 1.4 in the curve makes the picture grow a little past its
 * final size and settle back.
 */
const picture = {
  position: 'relative',
  width: 220,
  borderRadius: 2,
  boxShadow: rareGlow(20),
  animation: `${growKeyframes} 600ms cubic-bezier(0.2, 1.4, 0.4, 1)`,
} as const;

/**
 * During the 400 ms delay, backwards already applies the first keyframe; without it the strip
 * would lie still over the left 60% of the picture.
 */
const shine = {
  position: 'absolute',
  inset: 0,
  width: '60%',
  background: 'linear-gradient(90deg, transparent, rgba(255, 255, 255, 0.55), transparent)',
  animation: `${shineKeyframes} 1800ms ease-in-out 400ms infinite backwards`,
} as const;

/**
 * Four long points at the middle of each side, with the corners between them drawn in to 43% and
 * 57%.
 */
const star = {
  position: 'absolute',
  bgcolor: '#fff6c2',
  clipPath: 'polygon(50% 0, 57% 43%, 100% 50%, 57% 57%, 50% 100%, 43% 57%, 0 50%, 43% 43%)',
  animation: `${twinkleKeyframes} 1500ms ease-in-out infinite backwards`,
} as const;

/**
 * The delay also serves as the React key, so no two stars may share one. The different delays keep
 * them from twinkling in unison.
 */
const stars = [
  { left: -26, top: -14, size: 44, delay: 300 },
  { right: -22, top: 40, size: 32, delay: 800 },
  { left: -34, bottom: 70, size: 28, delay: 1100 },
  { right: -30, bottom: -16, size: 52, delay: 550 },
  { left: 60, bottom: -30, size: 24, delay: 1350 },
];

/**
 * The safe area is added to the 16 px, so the button stays clear of the home indicator. It fills
 * the width only up to 144 px.
 */
const skip = {
  position: 'absolute',
  right: 16,
  bottom: `calc(16px + ${safeAreaStyles.safeAreaBottom})`,
  width: '100%',
  maxWidth: 144,
} as const;
