import type { ReactNode } from 'react';
import { Layout } from 'morvel-ui';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { barFooter, useSafeAreaViewConfig } from '../pageState/SafeAreaViewConfigProvider';
import { GlobalTabBar } from './GlobalTabBar';

/** Draws a tab screen that belongs to no artist above the bar that leads to the others. */
export function GlobalBottomNavigation({ children }: { children?: ReactNode }) {
  useSafeAreaViewConfig({ headerProps: {}, ...barFooter });
  const bar = <GlobalTabBar shown={EnvironmentConfig.globalTabs} />;
  return <Layout.ContainerWithFixedBottomItem BottomItem={bar}>{children}</Layout.ContainerWithFixedBottomItem>;
}
