/*
 * Takes the network away from a page that shows a live stream, gives it back, and expects a
 * comment stored right afterwards to appear. The flag `isDown` governs both the HTTP answers and
 * the web sockets, so it is set before the open sockets are closed: a quick reconnection would get
 * through otherwise.
 */
import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'full' });

test('an open live stream misses no comment after an outage', async ({ page, platform }) => {
  const stream = { artistId: 'artist-1', status: 'live', createdAt: 0, startedAt: Date.now(), isPremium: false };
  await platform.records('LiveStream', 'evening', { ...stream, endedAt: null, likeCount: 0, subscriberCount: 0, tipTotal: 0 });
  await page.clock.install();
  let isDown = false;
  await page.route(/\/graphql|accounts:lookup|securetoken/, (route) =>
    isDown ? route.fulfill({ status: 503 }) : route.continue(),
  );
  const sockets = new Set<{ close: () => Promise<void> }>();
  await page.routeWebSocket('**/graphql', (socket) => {
    if (isDown) return socket.close({ code: 1011 });
    sockets.add(socket);
    socket.connectToServer();
  });
  // Single seconds leave real time between the steps, in which answers and closed sockets can
  // reach the page.
  const advanceClock = async (seconds: number) => {
    for (let passed = 0; passed < seconds; passed += 1) await page.clock.runFor(1000);
  };

  await signIn(page, 'rich');
  await page.goto('/live/evening');
  await expect(page.getByRole('button', { name: 'ポイント' })).toBeEnabled();
  await expect.poll(() => platform.count('LiveStreamCommentCreated')).toBe(1);

  isDown = true;
  for (const socket of sockets) await socket.close();
  await advanceClock(240);

  isDown = false;
  const comment = { subject: 'LiveStream:evening', authorId: 'user-other', createdAt: Date.now(), content: '戻りました' };
  await platform.records('Comment', 'missed', comment);
  const missed = page.getByLabel('コメント', { exact: true }).getByText(comment.content);
  // If the page's clock ran ahead of the connection, the page would give the connection up.
  const isShown = async () => {
    await advanceClock(2);
    return missed.isVisible();
  };
  // Polls are at least half a second apart and move the page's clock by two, so 40 seconds cover
  // about 160 of page time at most.
  await expect.poll(isShown, { timeout: 40_000, intervals: [500] }).toBe(true);
});
