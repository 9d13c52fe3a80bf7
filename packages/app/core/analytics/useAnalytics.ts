/*
 * Shares one analytics facade through React context: `useAnalyticsInstance` creates it,
 * `AnalyticsProvider` passes it down, and `useAnalytics` reads it in the components below.
 */
import { createContext, createElement, type ReactNode, useContext, useEffect, useState } from 'react';
import { type AnalyticsFacade, createAnalytics } from './createAnalytics';

const AnalyticsContext = createContext<{ analytics?: AnalyticsFacade | null }>({});

export function AnalyticsProvider({ analytics, children }: { analytics: AnalyticsFacade | null; children: ReactNode }) {
  return createElement(AnalyticsContext, { value: { analytics } }, children);
}

/** `analytics` is null during the first render: `analytics?.track(…)`. */
export const useAnalytics = () => useContext(AnalyticsContext);

export function useAnalyticsInstance() {
  const [analytics, setAnalytics] = useState<AnalyticsFacade | null>(null);
  // An effect runs after the first render is committed, so the load delay starts counting from
  // there.
  useEffect(() => setAnalytics(createAnalytics()), []);
  return analytics;
}
