import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';
import { missingSettings } from '../packages/app/core/config/settingNotes.ts';
import { root } from './buildInput.ts';
import { runCodegen } from './runCodegen.ts';

const file = process.env.APP_SETTINGS;
const missing = missingSettings(file ? JSON.parse(readFileSync(file, 'utf8')) : {});
if (missing.length) {
  console.error(`${file ? `${file} lacks` : 'APP_SETTINGS names no file with'} these settings:\n  ${missing.join('\n  ')}`);
  process.exit(1);
}
await runCodegen();
await build({ configFile: join(root, 'vite.config.ts') });
