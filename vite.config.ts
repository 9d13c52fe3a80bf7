import { resolve } from 'node:path';
import react from '@vitejs/plugin-react';
import { defaultClientConditions } from 'vite';
import { defineConfig } from 'vitest/config';
import { findPublicFolder, readBuildInput, root } from './scripts/buildInput.ts';
import { planBundles } from './scripts/bundles.ts';
import { pdfFiles } from './scripts/pdfFiles.ts';
import { preloadStart } from './scripts/preloadStart.ts';
import { tenantPage } from './scripts/tenantPage.ts';
import { textTables } from './scripts/textTables.ts';

export default defineConfig(() => {
  const build = readBuildInput();
  const { texts, ...manifest } = build.manifest;
  return {
    root: resolve(root, 'packages/app'),
    publicDir: findPublicFolder(build.manifest),
    cacheDir: resolve(root, '.cache/vite', process.env.PORT ?? ''),
    resolve: {
      alias: { '~': resolve(root, 'packages/app') },
      // Some libraries keep a leaner build for browsers that know classes.
      conditions: ['es2015', ...defaultClientConditions],
    },
    define: {
      __BUILD__: JSON.stringify({ ...build, manifest }),
      // A constant of its own, since unit tests of texts can't load `EnvironmentConfig`, which needs a page.
      __TEXTS__: JSON.stringify(texts),
    },
    plugins: [textTables(), react(), tenantPage(build), preloadStart(build.manifest), pdfFiles()],
    build: {
      outDir: process.env.OUT_DIR ? resolve(process.env.OUT_DIR) : resolve(root, 'dist'),
      emptyOutDir: true,
      target: ['es2022', 'ios16'],
      manifest: true,
      // For browsers that can't preload modules. It comes with the start, too late to save anything.
      modulePreload: { polyfill: false },
      chunkSizeWarningLimit: 2000,
      rollupOptions: {
        onLog(level, log, tell) {
          // The in-app wallet's libraries name parts of Node.js that they use on servers alone.
          if (log.message.includes('externalized for browser compatibility')) return;
          // What one tenant's build loads later belongs to the start of another's.
          if (log.code !== 'INEFFECTIVE_DYNAMIC_IMPORT') tell(level, log);
        },
        // Else small bundles are joined to others, and the start finds none to preload.
        experimental: { chunkOptimization: false },
        // Nobody calls what needs it, but the bundler can't see that it does nothing by itself.
        treeshake: { moduleSideEffects: [{ test: /hoist-non-react-statics/, sideEffects: false }] },
        output: {
          // By eight of these, hosts tell the files that never change.
          hashCharacters: 'hex' as const,
          codeSplitting: { groups: planBundles(build.manifest) },
        },
      },
    },
    worker: { format: 'es', rollupOptions: { output: { hashCharacters: 'hex' as const } } },
    test: {
      root,
      // The packages that aren't bundled for tests take this entry; a schema of the other one is foreign to them.
      alias: [{ find: /^graphql$/, replacement: 'graphql/index.js' }],
      // Making a page takes longer than most tests. Only what is drawn gets one by itself.
      projects: [
        {
          extends: true,
          test: {
            name: 'rules',
            include: ['packages/**/*.test.ts', 'scripts/**/*.test.ts'],
            // Loading packages takes longer than most tests, so these files share processes; testSetup.ts keeps them apart.
            isolate: false,
            setupFiles: ['scripts/testSetup.ts'],
          },
        },
        {
          extends: true,
          test: {
            name: 'pages',
            include: ['packages/**/*.test.tsx'],
            environment: 'jsdom',
            setupFiles: ['scripts/pageSetup.ts'],
          },
        },
      ],
      testTimeout: 60_000,
      hookTimeout: 60_000, // some start a whole platform
      env: { NODE_ENV: 'test' },
      // A newer Node's own storage, which is empty, would hide the page's.
      execArgv: [...process.allowedNodeEnvironmentFlags].filter((flag) => flag === '--no-experimental-webstorage'),
    },
  };
});
