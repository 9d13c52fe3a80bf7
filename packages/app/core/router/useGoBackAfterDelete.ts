import { useState } from 'react';
import { useRouter } from './useRouter';

/**
 * Goes back after a mutation that removes what the screen shows. The cache drops the data at once, but the screen stays until the
 * next one can be rendered: meanwhile it shows `last`, and has to skip its query. After an error, `last` is unset again.
 */
export function useGoBackAfterDelete<Shown>() {
  const { router } = useRouter();
  const [last, setLast] = useState<Shown>();

  async function goBackAfter(act: Promise<unknown>, shown: Shown | undefined, backPage: string | undefined) {
    setLast(shown);
    try {
      await act;
    } catch (error) {
      setLast(undefined);
      throw error;
    }
    router.goBack(backPage);
  }

  return { last, goBackAfter };
}
