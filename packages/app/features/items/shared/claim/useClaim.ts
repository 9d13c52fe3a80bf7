import { useState } from 'react';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { leavesOpen } from '~/data/client/OperationError';

/** From the question to the confetti. After a lost answer the question stays: another yes is another try of the same claim. */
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
        if (leavesOpen(error)) throw error;
        setStep(null);
      }
    },
    { open: isConfirming },
  );

  return {
    isConfirming,
    isComplete: step === 'complete',
    isClaiming,
    onConfirm: () => onConfirm().catch(() => undefined),
    onOpen: async () => setStep('confirming'),
    onClose: () => {
      if (!isClaiming) setStep(null);
    },
  };
}
