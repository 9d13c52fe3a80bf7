import type { BoxProps } from '@mui/material/Box';
import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo, useRef, useState } from 'react';

/** How the strip under the status bar looks. */
interface SafeAreaViewConfig {
  headerProps: BoxProps;
}

const plain: SafeAreaViewConfig = { headerProps: {} };

export const primaryHeader: SafeAreaViewConfig = { headerProps: { sx: { bgcolor: 'primary.main' } } };

const SafeAreaViewContext = createContext<{
  safeAreaViewConfig: SafeAreaViewConfig;
  setSafeAreaViewConfig: (update: (current: SafeAreaViewConfig) => SafeAreaViewConfig) => void;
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

/** Sets how the strip under the status bar looks while a screen is mounted, from its first paint on. */
export function useSafeAreaViewConfig(config: SafeAreaViewConfig) {
  const { setSafeAreaViewConfig } = useSafeAreaViewContext();
  // By path, so that leaving a page never brings back the colours of the page before it.
  const remembered = useRef<Record<string, SafeAreaViewConfig>>({});

  useLayoutEffect(() => {
    const memory = remembered.current;
    setSafeAreaViewConfig((current) => {
      memory[window.location.pathname] = current;
      return config;
    });
    return () => {
      const before = memory[window.location.pathname];
      setSafeAreaViewConfig(() => before ?? plain);
    };
  }, [config, setSafeAreaViewConfig]);
}
