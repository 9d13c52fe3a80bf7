import { useState } from 'react';
import { useRouter } from './useRouter';

/**
 * For acts that end what a screen shows, such as its deletion. The cache drops it at once, but the screen stays until the next one
 * can be drawn: meanwhile it shows `last`, and its query has to be skipped. A failure brings the present state back.
 */
export function useLeaveAfter<Shown>() {
  const { router } = useRouter();
  const [last, setLast] = useState<Shown>();

  async function leaveAfter(act: Promise<unknown>, shown: Shown | undefined, backPage: string | undefined) {
    setLast(shown);
    try {
      await act;
    } catch (error) {
      setLast(undefined);
      throw error;
    }
    router.goBack(backPage);
  }

  return { last, leaveAfter };
}
