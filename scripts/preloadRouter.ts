import type { Plugin } from 'vite';

/** What only the running entry asks for: the router, which every visit needs, and a newcomer's first screen. */
const awaited = ['core/router/AppRouter.tsx', 'features/accounts/Top/TopContainer.tsx'];

/** The page tells the browser beforehand which bundles the start will ask for. */
export function preloadRouter(): Plugin {
  return {
    name: 'preload-router',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((output) => output.type === 'chunk');
        const files = new Set<string>();
        function collect(fileName: string) {
          const chunk = chunks.find((known) => known.fileName === fileName);
          if (!chunk || files.has(fileName)) return;
          files.add(fileName);
          chunk.imports.forEach(collect);
        }
        for (const { facadeModuleId, fileName } of chunks) {
          if (awaited.some((file) => facadeModuleId?.endsWith(file))) collect(fileName);
        }
        return [...files]
          .filter((file) => !html.includes(file))
          .map((file) => ({
            tag: 'link',
            attrs: { rel: 'modulepreload', crossorigin: true, href: `/${file}` },
            injectTo: 'head' as const,
          }));
      },
    },
  };
}
