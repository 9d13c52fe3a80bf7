import type { Plugin } from 'vite';
import type { AppManifest } from '../packages/app/core/config/AppManifest.ts';

/** The screen with which nearly every visit of a fan begins, and the tabs around it. */
export const homeModules = ({ applicationType }: AppManifest) =>
  applicationType === 'standalone'
    ? ['tabs/ArtistNavigationContainer.tsx', 'ArtistTop/ArtistTopView.tsx']
    : ['tabs/GlobalNavigationContainer.tsx', 'GlobalHome/GlobalHomeView.tsx'];

const loginModules = ['accounts/Login/LoginTemplate.tsx'];
/** Not those for the shells: `foreignWebViews.ts` has to run before them. */
const startLibraries = /node_modules[\\/](@mui|dayjs|i18next|path-to-regexp|react-dom|wouter)[\\/]/;
const library = /node_modules[\\/]|packages[\\/]ui[\\/]/;

/**
 * Says which modules come together in one file. On a slow line each file costs time, and the page names all of them at
 * its start. So modules that are always needed together become one file, and so do the many small ones of the home.
 * Libraries lie apart from our own modules and import none of these: a browser keeps them over many releases.
 *
 * Two bundles must never wait for each other, or a screen fails to open. So a group takes in all that its modules need,
 * unless a group above it has that; and what many screens share needs only what at least as many share.
 */
export function planBundles(manifest: AppManifest) {
  let home = new Set<string>();
  let login = new Set<string>();

  const plugin: Plugin = {
    name: 'bundles',
    apply: 'build',
    buildEnd() {
      const all = [...this.getModuleIds()];
      const neededBy = (screens: string[]) => {
        const needed = new Set(all.filter((id) => screens.some((screen) => id.endsWith(screen))));
        // A set also visits what is added to it meanwhile.
        for (const id of needed) this.getModuleInfo(id)?.importedIds.forEach((other) => needed.add(other));
        return needed;
      };
      home = neededBy(homeModules(manifest));
      login = neededBy(loginModules);
    },
  };

  // The kit is imported as a whole: which parts of it a screen really needs, only the bundler knows.
  const isOfHome = (id: string) => home.has(id) && !library.test(id);
  const groups = [
    { name: 'libraries', tags: ['$initial' as const], test: startLibraries, priority: 3 },
    { name: 'sdk', test: /node_modules[\\/]@firebase[\\/](app|auth)[\\/]/, priority: 2 },
    { name: 'cache', test: /node_modules[\\/](@apollo|graphql)[\\/]/, priority: 2 },
    { name: 'start', tags: ['$initial' as const], priority: 2 },
    { name: 'router', test: /root[\\/]AppRouter\.tsx$/, priority: 1 },
    { name: 'identity', test: /core[\\/]auth[\\/]firebaseApp\.ts$/, priority: 1 },
    { name: 'data', test: /data[\\/]client[\\/]useGraphqlClient\.ts$/, priority: 1 },
    { name: 'welcome', test: /accounts[\\/]Top[\\/]TopTemplate\.tsx$/, priority: 1 },
    { name: 'mui', test: /node_modules[\\/](@mui|lucide)[\\/]/, minShareCount: 12 },
    { name: 'kit', test: /packages[\\/]ui[\\/]/, minShareCount: 12 },
    { name: 'shared', test: library, minShareCount: 2, entriesAware: true },
    // In four parts, so that other screens needn't fetch all of the home for the little that they share with it.
    { name: 'login', test: (id: string) => isOfHome(id) && login.has(id) },
    { name: 'common', test: isOfHome, minShareCount: 30 },
    { name: 'cards', test: isOfHome, minShareCount: 5 },
    { name: 'home', test: isOfHome },
    { name: 'shared', minShareCount: 2, entriesAware: true },
  ];
  return { plugin, groups };
}
