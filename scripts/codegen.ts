// GraphQL code generation: writes the types of X.graphql into X.generated.ts beside it, and those of the text tables. With
// --watch it goes on while files change. It is our own, since the standard generator brings 213 packages, takes three times as
// long before every start and test, and can't check the documents by rules of our own.
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, watch, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { generate, marker } from './codegen/generate.ts';
import { readDocuments } from './codegen/readDocuments.ts';

const root = resolve(import.meta.dirname, '..');
const app = resolve(root, 'packages/app');
process.chdir(root);

const read = (path: string) => {
  try {
    return readFileSync(path, 'utf8');
  } catch {
    return undefined;
  }
};

/** Writes a file only if it has changed, and in one step: dev servers and compilers watch it. */
function write(path: string, text: string) {
  if (read(path) === text) return false;
  const draft = resolve(root, `.cache/codegen-${process.pid}`);
  mkdirSync(resolve(draft, '..'), { recursive: true });
  writeFileSync(draft, text);
  mkdirSync(resolve(path, '..'), { recursive: true });
  renameSync(draft, path);
  return true;
}

/** Removes the generated files of documents that are gone. */
function removeOrphans(known: string[]) {
  for (const path of readdirSync(app, { recursive: true, encoding: 'utf8' })) {
    const generated = resolve(app, path);
    if (!path.endsWith('.generated.ts') || known.includes(generated)) continue;
    if (read(generated)?.startsWith(marker)) rmSync(generated);
  }
}

function run() {
  const started = performance.now();
  try {
    const documents = readDocuments(app);
    const outputs = generate(documents);
    const written = outputs.filter(({ path, text }) => write(resolve(root, path), text)).length;
    removeOrphans(outputs.map(({ path }) => resolve(root, path)));
    for (const problem of documents.problems) console.error(problem);
    console.log(
      `codegen: ${outputs.length} files, ${written} changed, ${documents.problems.length} problems (${Math.round(performance.now() - started)} ms)`,
    );
    return documents.problems.length === 0;
  } catch (error) {
    // The schema itself can't be read; all types stay as they are.
    console.error(`codegen: ${error instanceof Error ? error.message : error}`);
    return false;
  }
}

const clean = run();
if (process.argv.includes('--watch')) {
  // The process that started the watch may be killed without a chance to stop it.
  process.on('disconnect', () => process.exit());
  let timer: NodeJS.Timeout | undefined;
  watch(app, { recursive: true }, (_event, name) => {
    if (!/\.graphql$|data.cache.*(?<!generated)\.ts$|locales.ja.\w+\.json$/.test(name ?? '')) return;
    clearTimeout(timer);
    timer = setTimeout(run, 100);
  });
} else {
  process.exitCode = clean ? 0 : 1;
}
