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
      // Some libraries have a smaller build for modern browsers.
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
      // The polyfill for browsers without `modulepreload` loads with the start, too late to save anything.
      modulePreload: { polyfill: false },
      chunkSizeWarningLimit: 2000,
      rollupOptions: {
        onLog(level, log, defaultHandler) {
          // What one tenant's build loads later belongs to the start of another's.
          if (log.code !== 'INEFFECTIVE_DYNAMIC_IMPORT') defaultHandler(level, log);
        },
        // Otherwise small chunks are merged into others, and `preloadStart` doesn't find them.
        experimental: { chunkOptimization: false },
        // It is never called, but the bundler can't see that it has no side effects.
        treeshake: { moduleSideEffects: [{ test: /hoist-non-react-statics/, sideEffects: false }] },
        output: {
          // Hosts recognise the files that never change by eight of these digits.
          hashCharacters: 'hex' as const,
          codeSplitting: { groups: planBundles(build.manifest) },
        },
      },
    },
    worker: { format: 'es', rollupOptions: { output: { hashCharacters: 'hex' as const } } },
    test: {
      root,
      // Packages that aren't bundled for tests import this entry, and refuse a schema of the other one.
      alias: [{ find: /^graphql$/, replacement: 'graphql/index.js' }],
      // Creating a jsdom page takes longer than most tests, so only component tests get one by default.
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
      // Newer versions of Node have a `localStorage` of their own, which would hide the page's.
      execArgv: [...process.allowedNodeEnvironmentFlags].filter((flag) => flag === '--no-experimental-webstorage'),
    },
  };
});
