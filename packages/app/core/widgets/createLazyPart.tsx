import { type ComponentType, useEffect, useState } from 'react';
import { handleChunkLoadError, isOutOfReach } from '../router/handleChunkLoadError';
import { LoadAgain } from './LoadAgain';

/** A part of a screen in a bundle of its own, fetched when the part is first drawn. Until then its place is kept by `Placeholder`, or by whoever draws it. */
export function createLazyPart<Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
  Placeholder?: ComponentType,
): ComponentType<Props> {
  let Loaded: ComponentType<Props> | undefined;

  return function LazyPart(props: Props) {
    const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
    const isClosed = 'open' in props && !props.open;

    // A closed menu fails in silence, and is asked for again when it is opened.
    // biome-ignore lint/correctness/useExhaustiveDependencies: each opening is another try
    useEffect(() => setState('loading'), [isClosed]);

    useEffect(() => {
      if (Loaded || state !== 'loading') return;
      let isHere = true;
      load().then(
        (exports) => {
          Loaded = exports[name];
          if (isHere) setState('loaded');
        },
        async (error: unknown) => {
          const mayComeBack = await isOutOfReach(error);
          // After a new release no other try would help: the page loads anew.
          if (isHere && (mayComeBack || !(await handleChunkLoadError(error)))) setState('failed');
        },
      );
      return () => {
        isHere = false;
      };
    }, [state]);

    if (Loaded) return <Loaded {...props} />;
    if (state === 'failed' && !isClosed) return <LoadAgain onLoad={() => setState('loading')} />;
    return Placeholder ? <Placeholder /> : null;
  };
}
