import type { HtmlTagDescriptor, Plugin } from 'vite';
import { startNeedsUser } from '../packages/app/core/auth/signInNote.ts';
import type { AppManifest } from '../packages/app/core/config/AppManifest.ts';
import { homeModules } from './bundles.ts';

/** What only the running entry asks for: the router, which every visit needs, and a newcomer's first screen. */
const everybodys = ['core/router/AppRouter.tsx', 'features/accounts/Top/TopTemplate.tsx'];
/** Who is signed in, what they saw last, and where the screens are. */
const fans = ['core/start/firebaseApp.ts', 'data/client/useGraphqlClient.ts', 'app/screens.ts'];
/** Where fans without another aim are led. */
const waysHome = ['/', '/top', '/login', '/home'];

const preload = (file: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel: 'modulepreload', crossorigin: true, href: `/${file}` },
  injectTo: 'head',
});

/** As the application's own loader will ask for them, which can try again what got lost (`importWhenFetched`). */
const preloadForFans = (files: string[], homeFiles: string[]): HtmlTagDescriptor => ({
  tag: 'script',
  children: `if ((${startNeedsUser})())
  for (const file of ${JSON.stringify(files)}.concat(${JSON.stringify(waysHome)}.includes(location.pathname) ? ${JSON.stringify(homeFiles)} : []))
    document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'fetch', crossOrigin: '', href: '/' + file }));`,
  injectTo: 'head',
});

/** The page tells the browser beforehand which bundles the start will ask for. */
export function preloadStart(manifest: AppManifest): Plugin {
  return {
    name: 'preload-start',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle }) {
        if (!bundle) return;
        const chunks = Object.values(bundle).filter((output) => output.type === 'chunk');

        /** The files of these modules that the page doesn't name yet. */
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

        const first = filesOf(everybodys);
        const forFans = filesOf(fans).filter((file) => !first.includes(file));
        const forHome = filesOf([...homeModules(manifest), 'core/auth/readRedirectResult.ts']).filter(
          (file) => ![...first, ...forFans].includes(file),
        );
        return [...first.map(preload), preloadForFans(forFans, forHome)];
      },
    },
  };
}
