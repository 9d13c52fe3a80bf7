import { spawn } from 'node:child_process';
import { resolve } from 'node:path';
import { root } from './buildInput.ts';

/** Runs the GraphQL code generation once; rejects if the documents have errors. */
export function runCodegen() {
  return new Promise<void>((done, fail) => {
    const child = spawn(process.execPath, [resolve(root, 'node_modules/tsx/dist/cli.mjs'), 'scripts/codegen.ts'], {
      cwd: root,
      stdio: 'inherit',
    });
    child.on('exit', (code) => (code === 0 ? done() : fail(new Error('The GraphQL documents have errors (see above).'))));
  });
}

/** Runs the code generation in watch mode. The watch ends with this process, however that ends. */
export function watchDocuments() {
  spawn(process.execPath, ['--import', 'tsx', 'scripts/codegen.ts', '--watch'], {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit', 'ipc'],
  });
}
