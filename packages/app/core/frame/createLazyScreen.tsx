import { type ComponentType, use, useEffect, useState, useTransition } from 'react';
import { captureError } from '../reports/captureError';
import { handleChunkLoadError, importWithRetry, isChunkLoadError } from '../router/handleChunkLoadError';
import { LoadingImage } from '../widgets/LoadingImage';
import { RetryPrompt } from '../widgets/RetryPrompt';
import { BaseLayout } from './BaseLayout';
import { SafeAreaContainer } from './SafeAreaContainer';
import { ServerErrorPage } from './ServerErrorPage';

export interface LazyScreen<Props extends object = object> {
  /** Suspends while its bundle loads. */
  Screen: ComponentType<Props>;
  /** Starts to load the bundle. A failure is only shown once the screen is opened. */
  prefetch: () => void;
}

interface FallbackProps {
  isLoading: boolean;
  onRetry: () => void;
}

/** Shown in the place of a screen whose bundle can't be fetched; the rest of the application goes on working. */
const UnavailableScreen = ({ isLoading, onRetry }: FallbackProps) => (
  <SafeAreaContainer>
    <BaseLayout isFullScreen margin header={{ back: true }}>
      {isLoading ? <LoadingImage /> : <RetryPrompt onRetry={onRetry} />}
    </BaseLayout>
  </SafeAreaContainer>
);

/**
 * Like `React.lazy`, for a screen. But a bundle that has loaded already renders at once, and after a failure the next visit tries
 * again.
 * A screen with props names their type: `const Step: LazyScreen<StepProps> = createLazyScreen(…)`.
 */
export function createLazyScreen<Name extends string, Props extends object = object>(
  load: () => Promise<Record<Name, ComponentType<NoInfer<Props>>>>,
  name: Name,
): LazyScreen<Props> {
  let Loaded: ComponentType<Props> | undefined;
  let loading: Promise<ComponentType<Props>> | undefined;
  let opening: Promise<ComponentType<Props>> | undefined;

  function fetchBundle() {
    loading ??= importWithRetry(load).then(
      (exports) => (Loaded = exports[name]),
      (error) => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  }

  /** Creates a component that is shown in the screen's place until that can be loaded after all, or the user leaves. */
  function createFallback(View: ComponentType<FallbackProps>) {
    return function Fallback(props: Props) {
      const [isAsked, setIsAsked] = useState(false);
      const [isLoading, startLoading] = useTransition();
      useEffect(() => () => void (opening = undefined), []);

      function onRetry() {
        opening = open(true);
        startLoading(() => setIsAsked(true));
      }
      return isAsked ? <LazyScreen {...props} /> : <View isLoading={isLoading} onRetry={onRetry} />;
    };
  }

  async function open(isAsked = false): Promise<ComponentType<Props>> {
    try {
      return await fetchBundle();
    } catch (error) {
      if (await handleChunkLoadError(error, isAsked)) return new Promise(() => {}); // the page is about to reload
      if (isChunkLoadError(error)) return createFallback(UnavailableScreen);
      captureError(error, 'lazyScreen');
      return createFallback(ServerErrorPage);
    }
  }

  function LazyScreen(props: Props) {
    // `use` needs the same promise again in a component that has once waited for it.
    const Component = opening ? use(opening) : (Loaded ?? use((opening = open())));
    return <Component {...props} />;
  }

  return { Screen: LazyScreen, prefetch: () => void fetchBundle().catch(() => {}) };
}
