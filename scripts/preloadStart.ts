import type { HtmlTagDescriptor, Plugin } from 'vite';
import { startNeedsUser } from '../packages/app/core/auth/signedInFlag.ts';
import type { AppManifest } from '../packages/app/core/config/AppManifest.ts';
import { homeModules } from './bundles.ts';

/** Modules that the entry script imports dynamically: the router, for every visit, and a newcomer's first screen. */
const everyVisit = ['root/AppRouter.tsx', 'features/accounts/Top/TopTemplate.tsx'];
/** For a signed-in fan: session, data cache, and the list of screens. */
const fanVisit = ['core/auth/firebaseApp.ts', 'data/client/useGraphqlClient.ts', 'app/screens.ts'];

const preload = (file: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel: 'modulepreload', crossorigin: true, href: `/${file}` },
  injectTo: 'head',
});

/**
 * An inline script of the entry page. It reloads the page if one of the first files fails to load, since no other code of ours
 * runs then; but not twice in a row, or a missing file would mean an endless loop. (Files that are loaded later have an "as"
 * attribute.)
 *
 * It also preloads a signed-in fan's files. Their names change with each build, so they are in a data attribute: the script stays
 * the same, and a host's content security policy can name its hash.
 */
export const startScript = `addEventListener('error', ({ target }) => {
  const [visit] = performance.getEntriesByType('navigation');
  const isFirst = target.type === 'module' || (target.rel === 'modulepreload' && !target.as);
  if (isFirst && visit.type !== 'reload') location.reload();
}, true);
if ((${startNeedsUser})())
  for (const file of document.currentScript.dataset.files.split(' '))
    document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', crossOrigin: '', href: '/' + file }));`;

/** A Vite plugin that lets the entry page preload the chunks of the first screen. */
export function preloadStart(manifest: AppManifest): Plugin {
  return {
    name: 'preload-start',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle }) {
        if (!bundle) return;
        const chunks = Object.values(bundle).filter((output) => output.type === 'chunk');

        /** The chunks that these modules need and the page doesn't name yet. */
        function filesOf(modules: string[]) {
          const files = new Set<string>();
          function collect(fileName: string) {
            const chunk = chunks.find((known) => known.fileName === fileName);
            if (!chunk || files.has(fileName)) return;
            files.add(fileName);
            chunk.imports.forEach(collect);
          }
          for (const module of modules) {
            const chunk = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith(module));
            if (!chunk) throw new Error(`The build has no bundle for ${module}.`);
            collect(chunk.fileName);
          }
          return [...files].filter((file) => !html.includes(file));
        }

        const first = filesOf(everyVisit);
        const forFans = filesOf([...fanVisit, ...homeModules(manifest)]).filter((file) => !first.includes(file));
        const attrs = { 'data-files': forFans.join(' ') };
        return [{ tag: 'script', attrs, children: startScript, injectTo: 'head' }, ...first.map(preload)];
      },
    },
  };
}
