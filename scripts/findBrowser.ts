import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, renameSync, rmSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';
import { root } from './buildInput.ts';

const { env, platform, arch } = process;

const inFolders = (folders: (string | undefined)[], names: string[]) =>
  folders.flatMap((folder) => (folder ? names.map((name) => join(folder, name)) : []));

const commands = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Where browsers are installed that aren't in the PATH. */
const installPaths: Partial<Record<NodeJS.Platform, string[]>> = {
  darwin: inFolders(
    ['/Applications', join(homedir(), 'Applications')],
    ['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => `${name}.app/Contents/MacOS/${name}`),
  ),
  win32: inFolders(
    [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA],
    ['Google/Chrome/Application/chrome.exe', 'Chromium/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'],
  ),
};

/**
 * Unpacks Chromium from its npm package, with what bare machines lack: a font, and some libraries, which the package unpacks only
 * if it believes that it runs on AWS Lambda.
 */
function unpackBrowser() {
  const folder = join(root, 'node_modules/@sparticuz/chromium/unpacked');
  if (!existsSync(folder)) {
    // Two commands may do so at the same time, and one that is stopped leaves half a browser.
    const draft = mkdtempSync(`${folder}-`);
    const unpack = "import packed from '@sparticuz/chromium'; await packed.executablePath();";
    execFileSync(process.execPath, ['--input-type=module', '--eval', unpack], {
      cwd: root,
      env: { ...env, TMPDIR: draft, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' },
    });
    if (existsSync(folder)) rmSync(draft, { recursive: true });
    else renameSync(draft, folder);
  }
  return {
    executablePath: join(folder, 'chromium'),
    env: { ...env, LD_LIBRARY_PATH: join(folder, 'al2023/lib'), XDG_DATA_HOME: folder },
  };
}

/** Launch options for the tests' browser: `CHROMIUM_PATH`, else an installed browser, else the one from the npm package. */
export function findBrowser() {
  const installed = [...inFolders((env.PATH ?? '').split(delimiter), commands), ...(installPaths[platform] ?? [])].find(
    existsSync,
  );
  const executablePath = env.CHROMIUM_PATH || installed;
  if (executablePath) return { executablePath };
  // It needs glibc, which the containers of Alpine lack.
  if (arch === 'x64' && existsSync('/lib64/ld-linux-x86-64.so.2')) return unpackBrowser();
  throw new Error('The tests need a browser: install Chrome, Chromium or Edge, or name one in CHROMIUM_PATH.');
}
