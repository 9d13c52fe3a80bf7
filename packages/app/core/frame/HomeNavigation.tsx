import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { ArtistBottomNavigation } from './ArtistBottomNavigation';
import { GlobalBottomNavigation } from './GlobalBottomNavigation';

/** A screen that belongs to no artist, with the tab bar of this kind of build below it. */
export const HomeNavigation =
  EnvironmentConfig.applicationType === 'standalone' ? ArtistBottomNavigation : GlobalBottomNavigation;
