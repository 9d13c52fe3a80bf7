/*
 * Lints the workspace and turns its folder structure into import rules. `fence` states which
 * folder must not reach which, and `zones` expands it into the list given to
 * `import-x/no-restricted-paths`. The TypeScript resolver finds the file behind an import first,
 * so that paths are compared and not the text as written. The config objects apply in order: where
 * two of them set the same rule for a file, the later one wins.
 */
import js from '@eslint/js';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import importX from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

const app = 'packages/app';
/**
 * Each area is fenced off from the other five. A new folder under `features` must be added here,
 * or neither it nor its siblings are kept apart.
 */
const featureAreas = ['accounts', 'items', 'gacha-store-wallet', 'trade-events', 'artist-community', 'live'];

/** Who may import whom: each zone names a folder and what it must not reach. */
const fence = [
  { target: 'packages/ui', from: ['packages/app', 'packages/platform'], message: 'The kit knows no fan and no artist.' },
  { target: app, from: 'packages/platform', message: 'The app never imports its local platform.' },
  {
    target: `${app}/data`,
    from: [`${app}/core`, `${app}/features`, `${app}/console`, `${app}/locales`],
    except: ['./config'],
    message: 'What data needs of a session is handed to it at start-up.',
  },
  { target: `${app}/locales`, from: [`${app}/data`, `${app}/features`, `${app}/console`], message: 'Texts know no screen.' },
  // The record of screens is the one place where the shell names the features' containers.
  ...featureAreas.map((area) => ({
    target: `${app}/features/${area}`,
    from: featureAreas.filter((other) => other !== area).map((other) => `${app}/features/${other}`),
    message: "Of another area only its shared/ folder may be used.",
  })),
];

/**
 * Makes one zone per pair of target and source; `[from].flat()` accepts a string or an array. The
 * six areas give 6 × 5 = 30 zones, the four entries above them 2 + 1 + 4 + 3 = 10. `except` is
 * relative to the source: between areas it is `./shared`, and for data it applies to `core` alone,
 * so data may import `core/config` but nothing else of `core`.
 */
const zones = fence.flatMap(({ target, from, except, message }) =>
  [from].flat().map((source) => ({
    target: `./${target}`,
    from: `./${source}`,
    message,
    except: target.includes('/features/') ? ['./shared'] : source === `${app}/core` ? except : undefined,
  })),
);

/**
 * Files in `core` match both import restrictions below. These add up because they use two rule
 * names, the base one and the TypeScript one; under a single name the later options would replace
 * the earlier ones.
 */
export default tseslint.config(
  { ignores: ['**/dist/', '**/.cache/', '**/node_modules/', '**/*.generated.ts', 'test-results/', '.platform/'] },
  js.configs.recommended,
  ...tseslint.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'import-x': importX, 'react-hooks': reactHooks },
    settings: { 'import-x/resolver-next': [createTypeScriptImportResolver()] },
    rules: {
      'import-x/no-restricted-paths': ['error', { zones }],
      'import-x/no-cycle': ['error', { ignoreExternal: true }],
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'warn',
      '@typescript-eslint/consistent-type-imports': 'error',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-non-null-assertion': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true }],
    },
  },
  {
    files: [`${app}/core/**`],
    ignores: [`${app}/core/router/screens.ts`],
    rules: {
      'no-restricted-imports': ['error', { patterns: [{ group: ['~/features/*', '~/console/*'], message: 'The shell serves the screens; it knows them only in core/router/screens.ts.' }] }],
    },
  },
  {
    files: [`${app}/{core,features,console}/**`],
    ignores: [`${app}/core/router/screens.ts`, '**/*.test.*'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: '@apollo/client/react',
              importNames: ['useQuery', 'useLazyQuery', 'useMutation', 'useSubscription'],
              message: 'Ask the server through the hooks of ~/data/client.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['scripts/**', '*.js', '*.mjs', '**/*.mjs'],
    languageOptions: { globals: { process: 'readonly', console: 'readonly', URL: 'readonly', fetch: 'readonly', setTimeout: 'readonly' } },
  },
);
