import type { ReactNode } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { GlobalTabBar } from './GlobalTabBar';
import { TabScreen } from './TabScreen';

/** A tab screen that belongs to no artist, with the tab bar below it. */
export function GlobalBottomNavigation({ children }: { children?: ReactNode }) {
  return (
    <TabScreen barFirst bar={<GlobalTabBar shown={EnvironmentConfig.globalTabs} />}>
      {children}
    </TabScreen>
  );
}
