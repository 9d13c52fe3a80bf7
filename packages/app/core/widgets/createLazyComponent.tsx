import { type ComponentType, useEffect, useState } from 'react';
import { handleChunkLoadError, importWithRetry } from '../router/handleChunkLoadError';
import { RetryPrompt } from './RetryPrompt';

/** Like `React.lazy`, for a part of a screen: its bundle is fetched at the first render. Until then `Placeholder` is shown. */
export function createLazyComponent<Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
  Placeholder?: ComponentType,
): ComponentType<Props> {
  let Loaded: ComponentType<Props> | undefined;

  return function LazyComponent(props: Props) {
    const [state, setState] = useState<'loading' | 'asked' | 'loaded' | 'failed'>('loading');
    const isClosed = 'open' in props && !props.open;

    // For a closed menu no error is shown; its bundle is requested again when it is opened.
    // biome-ignore lint/correctness/useExhaustiveDependencies: each opening is another try
    useEffect(() => setState('loading'), [isClosed]);

    useEffect(() => {
      if (Loaded || state === 'loaded' || state === 'failed') return;
      let isHere = true;
      importWithRetry(load).then(
        (exports) => {
          Loaded = exports[name];
          if (isHere) setState('loaded');
        },
        async (error: unknown) => {
          if (isHere && (isClosed || !(await handleChunkLoadError(error, state === 'asked')))) setState('failed');
        },
      );
      return () => {
        isHere = false;
      };
    }, [state, isClosed]);

    if (Loaded) return <Loaded {...props} />;
    if (state === 'failed' && !isClosed) return <RetryPrompt byHand onRetry={() => setState('asked')} />;
    return Placeholder ? <Placeholder /> : null;
  };
}
