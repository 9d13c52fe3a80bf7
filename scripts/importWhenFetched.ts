import { join } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
import { root } from './buildInput.ts';

const helper = normalizePath(join(root, 'packages/app/core/router/importWhenFetched.ts'));

/** Lets our own function load the bundles that come later, in place of the bundler's. */
export function importWhenFetched(): Plugin {
  return {
    name: 'import-when-fetched',
    apply: 'build',
    transform: {
      filter: { id: /vite\/preload-helper/ },
      handler(code) {
        if (!code.includes('export const __vitePreload')) throw new Error('The bundler calls its loader otherwise now.');
        return { code: `export { importWhenFetched as __vitePreload } from ${JSON.stringify(helper)};`, map: null };
      },
    },
  };
}
