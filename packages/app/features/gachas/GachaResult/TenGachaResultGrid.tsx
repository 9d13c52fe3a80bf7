/*
 * Lays out the cards of a draw in three rows and turns them over in order, with a skip button
 * until all are revealed and the actions after that. useResultCardReveal supplies the number of
 * turned cards and the highlighted one; the parent owns skipAnimation. Skipping and reaching the
 * last step both call setSkipDisplayAnimation, and the parent must answer with skipAnimation set,
 * which halts the timer and turns all cards face up.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { Theme } from '@mui/material/styles';
import { Button, Fade } from 'morvel-ui';
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { focusHeading } from '~/core/router/useHeadingFocus';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import { useTranslator } from '~/locales/useTranslator';
import { markFirstTimeRare, type ResultCard } from '../shared/resultCards';
import { FirstTimeRareModal } from './FirstTimeRareModal';
import { GachaResultCardSlot } from './GachaResultCardSlot';
import { useResultCardReveal } from './useResultCardReveal';

interface TenGachaResultGridProps {
  /**
   * In the order in which they turn over.
   */
  rewardItems: readonly ResultCard[];
  /** All cards lie face up: the fan has seen them, or doesn't want to wait. */
  skipAnimation: boolean;
  setSkipDisplayAnimation: () => void;
  /** Pauses the reveal while the fan looks at one of the items. */
  isPaused: boolean;
  onSelectUserItem: (card: ResultCard) => void;
  /** What can be done next; comes when all is revealed. */
  actions: ReactNode;
}

/**
 * Ten cards give rows of 3, 4 and 3. The last row has no end and may wrap, so 12 cards would put 5
 * there; two cards fill only the first row.
 */
const rows = [
  { id: 'first-column', from: 0, to: 3 },
  { id: 'second-column', from: 3, to: 7 },
  { id: 'third-column', from: 7, to: undefined },
];

export function TenGachaResultGrid(props: TenGachaResultGridProps) {
  const { rewardItems, skipAnimation, setSkipDisplayAnimation, isPaused, onSelectUserItem, actions } = props;
  const { t } = useTranslator('gachaResult');
  // Sets the flag that gives a card its longer steps and its highlight, so it has to come before
  // the reveal is planned.
  const cards = markFirstTimeRare(rewardItems, 'superrare');
  // Skipping also counts as a pause, so no timer runs on. `turned` then keeps its last value: with
  // 5, cards 0 to 4 are flipped and card 4 is the one turning. A `turned` of 0 at that point makes
  // the cards appear at once. `highlighted` can also stay set, which is why the modal gets
  // undefined after a skip.
  const { turned, highlighted } = useResultCardReveal(cards, skipAnimation || isPaused, setSkipDisplayAnimation);

  function skip() {
    // Renders at once, so that the skip button has left the page before the focus moves. With a
    // batched update it would still be there when focusHeading runs.
    flushSync(setSkipDisplayAnimation);
    focusHeading(); // the focused button is gone
  }

  return (
    <Stack sx={{ position: 'relative' }}>
      <Box sx={{ ...night, opacity: skipAnimation ? 0 : 1 }} />
      {!skipAnimation && <Box sx={topFade} />}
      <Stack id="result-cell" sx={grid}>
        {rows.map(({ id, from, to }) => (
          <Box key={id} id={id} sx={{ display: 'flex', justifyContent: 'center', gap: 3, flexWrap: to ? 'nowrap' : 'wrap' }}>
            {cards.slice(from, to).map((card, index) => (
              <GachaResultCardSlot
                key={from + index}
                rewardItem={card}
                rewardItemOrder={from + index}
                flipped={skipAnimation || from + index < turned}
                isTurning={from + index === turned - 1}
                skipAnimation={skipAnimation}
                appearsAtOnce={skipAnimation && turned === 0}
                onSelectUserItem={onSelectUserItem}
              />
            ))}
          </Box>
        ))}
      </Stack>
      <Stack sx={{ position: 'relative', justifyContent: 'flex-end', minHeight: 88 }}>
        {skipAnimation ? (
          <Fade in>{actions}</Fade>
        ) : (
          <Button
            variant="text"
            onClick={skip}
            sx={{ alignSelf: 'flex-end', width: '100%', maxWidth: 144, m: 4, color: 'white' }}
          >
            {t('skip')}
          </Button>
        )}
      </Stack>
      <FirstTimeRareModal rewardItem={skipAnimation ? undefined : highlighted} onSkip={skip} />
    </Stack>
  );
}

const grid = {
  position: 'relative',
  flexGrow: 1,
  justifyContent: 'center',
  gap: 3,
  minHeight: 480,
  // On a tall window the buttons stay near the cards.
  maxHeight: 724,
} as const;

/**
 * The position is in percent and the size in pixels: star(8, 12, 0.5) is white up to 0.5px from
 * its centre and transparent from 1.5px, which leaves a soft edge.
 */
const star = (left: number, top: number, size: number) =>
  `radial-gradient(circle at ${left}% ${top}%, rgba(255, 255, 255, 0.8) ${size}px, transparent ${size + 1}px)`;

/** A night sky: the white lights need a dark background, whatever the artist's colours are. */
const night = {
  position: 'absolute',
  inset: `0 0 calc(-1 * ${safeAreaStyles.safeAreaBottom})`,
  background: [
    ...[star(8, 12, 0.5), star(22, 5, 1), star(41, 9, 0.5), star(63, 4, 0.5), star(83, 11, 1), star(94, 30, 0.5)],
    ...[star(4, 46, 1), star(96, 58, 0.5), star(12, 79, 0.5), star(30, 88, 1), star(55, 83, 0.5), star(88, 80, 1)],
    'radial-gradient(circle at 50% 40%, #2b3a7a, #10142f 70%)',
  ].join(),
  transition: 'opacity 600ms',
  pointerEvents: 'none',
} as const;

/** Fades out the lights that reach up to the header. */
const topFade = {
  position: 'absolute',
  inset: '0 0 auto',
  zIndex: 2,
  height: 24,
  // Taken from the theme, so that the fade starts in the page's own background colour.
  background: ({ palette }: Theme) => `linear-gradient(${palette.background.default}, transparent)`,
  pointerEvents: 'none',
} as const;
