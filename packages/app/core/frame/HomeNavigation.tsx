import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { ArtistBottomNavigation } from './ArtistBottomNavigation';
import { GlobalBottomNavigation } from './GlobalBottomNavigation';

/** Draws a screen that belongs to no artist above the build's own bar. */
export const HomeNavigation =
  EnvironmentConfig.applicationType === 'standalone' ? ArtistBottomNavigation : GlobalBottomNavigation;
