import type { ReactNode } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { GlobalTabBar } from './GlobalTabBar';
import { TabScreen } from './TabScreen';

/** Draws a tab screen that belongs to no artist above the bar that leads to the others. */
export function GlobalBottomNavigation({ children }: { children?: ReactNode }) {
  return (
    <TabScreen barFirst bar={<GlobalTabBar shown={EnvironmentConfig.globalTabs} />}>
      {children}
    </TabScreen>
  );
}
