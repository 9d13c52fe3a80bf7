import type { BoxProps } from '@mui/material/Box';
import {
  createContext,
  type DependencyList,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';

/** `safeArea`: the page draws the room over the home indicator itself. */
export type FooterProps = BoxProps & { safeArea?: boolean };

/** How the strips under the status bar and over the home indicator look. */
export interface SafeAreaViewConfig {
  headerProps: BoxProps;
  footerProps: FooterProps;
}

type Update = (current: SafeAreaViewConfig) => SafeAreaViewConfig;

const plain: SafeAreaViewConfig = { headerProps: {}, footerProps: {} };

export const primaryHeader = { headerProps: { sx: { bgcolor: 'primary.main' } } } as const satisfies Partial<SafeAreaViewConfig>;
/** The colour of the bottom bars. */
export const barFooter = { footerProps: { sx: { bgcolor: 'grey.50' } } } as const satisfies Partial<SafeAreaViewConfig>;

const SafeAreaViewContext = createContext<{
  safeAreaViewConfig: SafeAreaViewConfig;
  setSafeAreaViewConfig: (update: Update) => void;
}>({
  safeAreaViewConfig: plain,
  setSafeAreaViewConfig: () => {},
});

export function SafeAreaViewConfigProvider({ children }: { children: ReactNode }) {
  const [safeAreaViewConfig, setSafeAreaViewConfig] = useState(plain);
  const value = useMemo(() => ({ safeAreaViewConfig, setSafeAreaViewConfig }), [safeAreaViewConfig]);
  return <SafeAreaViewContext value={value}>{children}</SafeAreaViewContext>;
}

export const useSafeAreaViewContext = () => useContext(SafeAreaViewContext);

/** Changes the strips before they are painted and changes them back afterwards. */
function useStrips(
  change: Update,
  restore: (current: SafeAreaViewConfig, remembered?: SafeAreaViewConfig) => SafeAreaViewConfig,
  dependencies: DependencyList,
) {
  const { setSafeAreaViewConfig } = useSafeAreaViewContext();
  // By path, so that leaving a page never brings back the colours of the page before it.
  const remembered = useRef<Record<string, SafeAreaViewConfig>>({});

  useLayoutEffect(() => {
    const memory = remembered.current;
    setSafeAreaViewConfig((current) => {
      memory[window.location.pathname] = current;
      return change(current);
    });
    return () => {
      const before = memory[window.location.pathname];
      setSafeAreaViewConfig((current) => restore(current, before));
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what the look depends on
  }, dependencies);
}

export function useSafeAreaViewConfig(config: SafeAreaViewConfig | Update, dependencies: DependencyList = []) {
  useStrips(
    (current) => (typeof config === 'function' ? config(current) : config),
    (_, remembered) => ({ ...plain, ...remembered }),
    dependencies,
  );
}

export function useSafeAreaFooter(
  footerProps: FooterProps,
  footerPropsToRestore: FooterProps = {},
  dependencies: DependencyList = [],
) {
  useStrips(
    (current) => ({ ...current, footerProps }),
    (current, remembered) => ({ ...current, ...remembered, footerProps: footerPropsToRestore }),
    dependencies,
  );
}
