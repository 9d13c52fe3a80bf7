import type { Plugin } from 'vite';

const router = 'core/router/AppRouter.tsx';

/** Every visit needs the router's bundle, but only the running entry asks for it: the page tells the browser beforehand. */
export function preloadRouter(): Plugin {
  return {
    name: 'preload-router',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((output) => output.type === 'chunk');
        const chunk = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith(router));
        const files = chunk ? [chunk.fileName, ...chunk.imports] : [];
        return files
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
