import { createContext, createElement, type ReactNode, useContext } from 'react';
import type { AuthUser } from '../auth/types';

type Parameters = Record<string, unknown>;

/** Records what users do. */
export interface AnalyticsFacade {
  track: (event: string, parameters?: Parameters) => void;
  ecommerce: (parameters: Parameters) => void;
  identify: (user: AuthUser | null, traits?: Parameters) => void;
  page: (properties?: Parameters) => void;
}

const AnalyticsContext = createContext<{ analytics?: AnalyticsFacade | null }>({});

export function AnalyticsProvider({ analytics, children }: { analytics: AnalyticsFacade | null; children: ReactNode }) {
  return createElement(AnalyticsContext, { value: { analytics } }, children);
}

/** `analytics` is null until the facade is there: `analytics?.track(…)`. */
export const useAnalytics = () => useContext(AnalyticsContext);

export function useAnalyticsInstance(): AnalyticsFacade | null {
  return null;
}
