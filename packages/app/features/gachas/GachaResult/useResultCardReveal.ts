import { useEffect, useEffectEvent, useState } from 'react';
import type { ResultCard } from '../shared/resultCards';

/** In milliseconds. */
export const revealTimings = {
  /** Between the entrances of two cards. */
  itemAppear: 100,
  slide: 1000,
  allAppeared: 2000,
  flipCommon: 1000,
  flipFirstTimeRare: 6000,
  lightCommon: 1000,
  lightRare: 5000,
  allCompleted: 1000,
};

interface RevealStep {
  duration: number;
  /** How many cards have been turned over. */
  turned: number;
  /** The card that fills the screen during this step. */
  highlighted?: ResultCard;
}

function planReveal(cards: readonly ResultCard[]): RevealStep[] {
  const { itemAppear, allAppeared, flipCommon, flipFirstTimeRare, lightRare, allCompleted } = revealTimings;
  const lightRises = lightRare / 2;
  const highlight = flipFirstTimeRare / 2;
  return [
    { turned: 0, duration: cards.length * itemAppear + allAppeared },
    ...cards.flatMap((card, index): RevealStep[] => {
      const turned = index + 1;
      if (!card.fistTimeObtainedRareItem) return [{ turned, duration: flipCommon }];
      return [
        { turned, duration: lightRises },
        { turned, duration: highlight, highlighted: card },
        { turned, duration: flipFirstTimeRare - lightRises - highlight },
      ];
    }),
    { turned: cards.length, duration: allCompleted },
  ];
}

/** Turns the cards over one after the other. There is one timer at a time, and none while the reveal is paused. */
export function useResultCardReveal(cards: readonly ResultCard[], isPaused: boolean, onComplete: () => void) {
  // Planned once: opening an item meanwhile changes its record, and must not change the steps.
  const [steps] = useState(() => planReveal(cards));
  const [stepIndex, setStepIndex] = useState(0);
  const step = steps[stepIndex];

  const showNextStep = useEffectEvent(() => {
    setStepIndex(stepIndex + 1);
    if (stepIndex + 1 === steps.length) onComplete();
  });
  useEffect(() => {
    if (!step || isPaused) return;
    const timer = setTimeout(() => showNextStep(), step.duration);
    return () => clearTimeout(timer);
  }, [step, isPaused]);

  return { turned: step?.turned ?? cards.length, highlighted: step?.highlighted };
}
