import { spawn } from 'node:child_process';
import { runCodegen } from './runCodegen.ts';

/** Runs a tool of this repository; tells its output at once when it stands alone, else when it has ended. */
function run(name: string, command: string[], aside = false) {
  const started = Date.now();
  return new Promise<boolean>((done) => {
    const child = spawn(process.execPath, command, { stdio: ['ignore', aside ? 'pipe' : 'inherit', aside ? 'pipe' : 'inherit'] });
    const output: Buffer[] = [];
    child.stdout?.on('data', (text) => output.push(text));
    child.stderr?.on('data', (text) => output.push(text));
    child.on('exit', (code) => {
      process.stdout.write(Buffer.concat(output));
      console.log(`${code === 0 ? 'ok' : 'FAILED'}: ${name} (${Math.round((Date.now() - started) / 1000)} s)\n`);
      done(code === 0);
    });
  });
}

/** `npm test WORD` runs only tests with the word in their path. */
const words = process.argv.slice(2);
const someTests = words.length ? ['--passWithNoTests', ...words] : [];
const someJourneys = words.length ? ['--pass-with-no-tests', ...words.map((word) => `e2e.*${word}`)] : [];

await runCodegen();
const outcomes = [
  ...(await Promise.all([
    run('types', ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.json'], true),
    run('lint', ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'], true),
    run('unit tests', ['node_modules/vitest/vitest.mjs', 'run', ...someTests]),
  ])),
  await run('browser tests', ['node_modules/@playwright/test/cli.js', 'test', ...someJourneys]),
];
const passed = outcomes.filter(Boolean).length;
console.log(`checks: ${passed} passed, ${outcomes.length - passed} failed`);
process.exit(passed === outcomes.length ? 0 : 1);
