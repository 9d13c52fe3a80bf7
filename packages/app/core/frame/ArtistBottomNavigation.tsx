/*
 * Frames an artist's screen with the build's artist tabs below it. With `hide` set, the children
 * fill the safe area through a full-screen layout instead, and no tab bar is mounted.
 */
import type { ReactNode } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { ArtistTabBar } from './ArtistTabBar';
import { BaseLayout } from './BaseLayout';
import { SafeAreaContainer } from './SafeAreaContainer';
import { TabScreen } from './TabScreen';

const { artistTabs, modules } = EnvironmentConfig;

interface ArtistBottomNavigationProps {
  children?: ReactNode;
  isLive?: boolean;
  /** Shows no tab bar. */
  hide?: boolean;
}

/** An artist's tab screen, with the tab bar below it. */
export function ArtistBottomNavigation({ children, isLive = false, hide = false }: ArtistBottomNavigationProps) {
  if (hide) {
    return (
      <SafeAreaContainer>
        <BaseLayout isFullScreen>{children}</BaseLayout>
      </SafeAreaContainer>
    );
  }

  // The live mark needs both the caller's `isLive` and the build's `liveStream` module, so without
  // that module `isLive` changes nothing.
  return (
    <TabScreen barFirst bar={<ArtistTabBar shown={artistTabs} isLive={isLive && modules.liveStream} />}>
      {children}
    </TabScreen>
  );
}
