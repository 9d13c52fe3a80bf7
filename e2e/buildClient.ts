import { test } from '@playwright/test';
import { buildLocalClient } from '../scripts/client.ts';
import { runCodegen } from '../scripts/runCodegen.ts';

// Set-up for the browser tests, as `playwright.config.ts` has it: builds the client that they run.
test('the client is built', async () => {
  test.setTimeout(600_000);
  const { manifest } = test.info().project.metadata;
  await (manifest === 'sources' ? runCodegen() : buildLocalClient(manifest));
});
