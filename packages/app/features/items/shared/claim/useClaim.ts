import { useState } from 'react';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';

/** From the question to the confetti; after a failure the fan can begin again. */
export function useClaim(claim: () => Promise<unknown>) {
  const { showError } = useMessage();
  const [step, setStep] = useState<'confirming' | 'complete' | null>(null);
  const isConfirming = step === 'confirming';

  const [onConfirm, isClaiming] = useOneAtATime(
    async () => {
      try {
        await claim();
        setStep('complete');
      } catch (error) {
        showError(error);
        setStep(null);
      }
    },
    { open: isConfirming },
  );

  return {
    isConfirming,
    isComplete: step === 'complete',
    isClaiming,
    onConfirm: () => onConfirm(),
    onOpen: async () => setStep('confirming'),
    onClose: () => {
      if (!isClaiming) setStep(null);
    },
  };
}
