import type { AppManifest } from '../packages/app/core/config/AppManifest.ts';

/** The screen with which nearly every visit of a fan begins, and the tabs around it. */
export const homeModules = ({ applicationType }: AppManifest) =>
  applicationType === 'standalone'
    ? ['tabs/ArtistNavigationContainer.tsx', 'ArtistTop/ArtistTopView.tsx']
    : ['tabs/GlobalNavigationContainer.tsx', 'GlobalHome/GlobalHomeView.tsx'];

/** Libraries of the first load, except those for the native shells: `foreignWebViews.ts` has to run before them. */
const startLibraries = /node_modules[\\/](@mui|dayjs|i18next|path-to-regexp|react-dom)[\\/]/;

/**
 * The chunk groups for Vite's bundler, which splits everything else by itself. A group includes all dependencies of its modules
 * that no earlier group has. Libraries have chunks of their own, so that browsers keep them cached over many releases.
 */
export const planBundles = (manifest: AppManifest) =>
  [
    { name: 'libraries', tags: ['$initial' as const], test: startLibraries },
    { name: 'start', tags: ['$initial' as const] },
    { name: 'sdk', test: /node_modules[\\/]@firebase[\\/](app|auth)[\\/]/ },
    { name: 'cache', test: /node_modules[\\/](@apollo|graphql)[\\/]/ },
    { name: 'router', test: /(root[\\/]AppRouter|accounts[\\/]Top[\\/]TopTemplate)\.tsx$/ },
    { name: 'mui', test: /node_modules[\\/](@mui|lucide)[\\/]/, minShareCount: 12 },
    { name: 'login', test: /accounts[\\/]Login[\\/]LoginTemplate\.tsx$/ },
    { name: 'home', test: (id: string) => homeModules(manifest).some((screen) => id.endsWith(screen)) },
  ].map((group, index, groups) => ({ ...group, priority: groups.length - index }));
