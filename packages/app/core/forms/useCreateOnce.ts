import { useRef } from 'react';
import { isTransportFailure } from '~/data/client/OperationError';

/**
 * Creates a thing and never a second one by mistake: after a lost answer only the server knows whether it is there.
 * `find` looks among the newest ones for what was sent.
 */
export function useCreateOnce<Input, Made>(
  create: (input: Input) => Promise<Made>,
  find: (input: Input) => Promise<Made | null | undefined>,
) {
  const isInDoubt = useRef(false);

  return async (input: Input): Promise<Made> => {
    // Without an answer to this question, another try could make a second one: it rejects instead.
    const made = isInDoubt.current && (await find(input));
    if (made) return made;
    try {
      return await create(input);
    } catch (error) {
      if (!isTransportFailure(error)) throw error;
      isInDoubt.current = true;
      const arrived = await find(input).catch(() => undefined);
      if (!arrived) throw error;
      return arrived;
    }
  };
}
