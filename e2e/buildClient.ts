import { test } from '@playwright/test';
import { buildLocalClient } from '../scripts/client.ts';
import { runCodegen } from '../scripts/runCodegen.ts';

test('the client is built', async () => {
  test.setTimeout(600_000);
  const { manifest } = test.info().project.metadata;
  await (manifest === 'sources' ? runCodegen() : buildLocalClient(manifest));
});
