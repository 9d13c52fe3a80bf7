import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'full' });

test('an open live stream misses nothing of an outage', async ({ page, platform }) => {
  const stream = { artistId: 'artist-1', status: 'live', createdAt: 0, startedAt: Date.now(), isPremium: false };
  await platform.records('LiveStream', 'evening', { ...stream, endedAt: null, likeCount: 0, subscriberCount: 0, tipTotal: 0 });
  await page.clock.install();
  let isDown = false;
  await page.route(/\/graphql|accounts:lookup|securetoken/, (route) =>
    isDown ? route.fulfill({ status: 503 }) : route.continue(),
  );
  const lines = new Set<{ close: () => Promise<void> }>();
  await page.routeWebSocket('**/graphql', (line) => {
    if (isDown) return line.close({ code: 1011 });
    lines.add(line);
    line.connectToServer();
  });
  const pass = async (seconds: number) => {
    for (let passed = 0; passed < seconds; passed += 1) await page.clock.runFor(1000);
  };

  await signIn(page, 'rich');
  await page.goto('/live/evening');
  await expect(page.getByRole('button', { name: 'ポイント' })).toBeEnabled();
  await expect.poll(() => platform.count('LiveStreamCommentCreated')).toBe(1);

  isDown = true;
  for (const line of lines) await line.close();
  await pass(240);

  isDown = false;
  const said = { subject: 'LiveStream:evening', authorId: 'user-other', createdAt: Date.now(), content: '戻りました' };
  await platform.records('Comment', 'missed', said);
  const missed = page.getByLabel('コメント', { exact: true }).getByText(said.content);
  // The page's time mustn't run ahead of the connection, which it would give up.
  const isTold = async () => {
    await pass(2);
    return missed.isVisible();
  };
  await expect.poll(isTold, { timeout: 40_000, intervals: [500] }).toBe(true);
});
