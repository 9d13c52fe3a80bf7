/*
 * Plays live streams from both sides: the artist's console, which starts and ends a stream and
 * switches camera and microphone, and the fan's page with video, comments and points. Faults come
 * in three ways: `platform.next` holds, drops or refuses the answer of a named operation, routed
 * WebSockets are cut, and scripts added to the page change what the browser offers. Where the
 * start doesn't matter, tests write the shared `stream` record into the platform as `evening` and
 * open it directly. Faults and listeners have to be in place before the step they are meant for.
 */
import { networkInterfaces } from 'node:os';
import type { Page, WebSocketRoute } from '@playwright/test';
import config from '../playwright.config.ts';
import { closeNetworkError, expect, signIn, test, waitForAnswer } from './test.ts';

const { launchOptions } = config.use ?? {};
/**
 * With these flags Chromium supplies a generated picture and sound and grants access without
 * asking, so the tests need no real devices.
 */
const fakeCamera = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
// `launchOptions` set here replace those of the configuration as a whole, so its options and
// arguments are spread in again.
test.use({ manifest: 'full', launchOptions: { ...launchOptions, args: [...(launchOptions?.args ?? []), ...fakeCamera] } });

/**
 * True if at least one network interface has an address other than loopback. The test with two
 * browsers watching each other and the one with a second publisher are skipped otherwise.
 */
const hasNetwork = Object.values(networkInterfaces()).some((addresses) => addresses?.some(({ internal }) => !internal));

/** Whether the page shows frames of a video, and not only an element that waits for them. */
const receivesVideo = (page: Page) =>
  page.evaluate(async () => {
    const video = document.querySelector('video');
    if (!video) return false;
    return new Promise<boolean>((resolve) => {
      // The callback runs only when a frame is really presented. If none comes within a second the
      // timer resolves with false; whichever is first wins, and the later call has no effect.
      // Callers poll this, so one false isn't a failure yet.
      video.requestVideoFrameCallback(() => resolve(true));
      setTimeout(resolve, 1000, false);
    });
  });

/** Closes the first connection to the video service at once. The returned function closes the latest. */
async function failFirstConnection(page: Page) {
  const connections: WebSocketRoute[] = [];
  await page.routeWebSocket('**/video-service', (socket) => {
    // `push` returns the new length, so 1 means the first connection. It never reaches the video
    // service, and the page has to connect again by itself for the test to go on.
    if (connections.push(socket) === 1) void socket.close();
    else socket.connectToServer();
  });
  return () => connections.at(-1)?.close();
}

/** Lets neither video nor sound play before the first tap, like an iPhone that saves power. */
const blockAutoplay = (page: Page) =>
  page.addInitScript(() => {
    let isTapped = false;
    // The listener sits on `window` in the capture phase, so it runs before the page's own click
    // handlers. A `play()` called from the handler of the first tap is therefore already allowed.
    window.addEventListener('click', () => (isTapped = true), true);
    const play = HTMLMediaElement.prototype.play;
    HTMLMediaElement.prototype.play = async function () {
      if (!isTapped) throw new DOMException('', 'NotAllowedError');
      return play.call(this);
    };
  });

test('an artist goes live; a fan watches, writes and sends points; both see the end', async ({ page, browser, platform }) => {
  test.skip(!hasNetwork, 'Without a network a browser finds no way to another one.');
  const artist = page;
  const fan = await (await browser.newContext()).newPage();
  // Only the result of the first call is kept, to cut the artist's connection later. The routes
  // and the autoplay script have to be in place before either page opens a stream.
  const [closeConnection] = await Promise.all([
    failFirstConnection(artist),
    signIn(artist, 'artist'),
    signIn(fan, 'rich'),
    failFirstConnection(fan),
    blockAutoplay(fan),
  ]);

  // The manager's page shares the artist's context and so her session. It is opened before the
  // start, which is why it knows of no stream later on.
  const manager = await artist.context().newPage();
  await Promise.all([artist, manager].map((each) => each.goto('/console/live/setting')));
  // On a busy machine a browser takes long to open its first camera.
  await expect.poll(() => receivesVideo(artist), { timeout: 30_000 }).toBe(true);
  await artist.getByRole('button', { name: '配信開始' }).click();
  await artist.waitForURL(/\/console\/live\/\w{20}$/);
  // The path `/console/live/<id>` splits into an empty string, `console`, `live` and the id, hence
  // index 3.
  const liveStreamId = new URL(artist.url()).pathname.split('/')[3];

  await fan.goto(`/live/${liveStreamId}`);
  const play = fan.getByRole('button', { name: '再生', exact: true });
  // Autoplay is blocked for this fan, so the page has to offer a button and start the video from
  // the tap.
  await play.click();
  await expect(play).toBeHidden();
  // A phone call pauses the video.
  await fan.locator('video').evaluate((video: HTMLVideoElement) => video.pause());
  await play.click();
  await expect(play).toBeHidden();
  await expect.poll(() => receivesVideo(fan)).toBe(true);
  await expect(fan.getByRole('button', { name: '音声をオフにする' })).toBeVisible();

  await fan.getByPlaceholder('コメントを入力').fill('こんばんは！');
  await fan.keyboard.press('Enter');
  await expect(artist.getByLabel('コメント').getByText('こんばんは！')).toBeVisible();
  await expect(fan.getByPlaceholder('コメントを入力')).toHaveValue('');

  // The answer gets lost, and the points are gone once all the same.
  await fan.getByRole('button', { name: 'ポイント' }).click();
  await platform.next({ operation: 'CreateLiveStreamComment', drop: 'answer' });
  const sheet = fan.getByRole('dialog');
  await sheet.getByRole('button', { name: '500', exact: true }).click();
  await sheet.getByRole('textbox').fill('歌ってくれてありがとう');
  await sheet.getByRole('button', { name: 'ポイントを送る' }).click();
  // The sheet stays open after the lost answer, and the same gift can be sent again from it.
  await expect(fan.getByRole('alert')).toBeVisible();
  await sheet.getByRole('button', { name: 'ポイントを送る' }).click();
  await expect(sheet).toHaveCount(0);
  await expect(artist.getByLabel('コメント').getByText('歌ってくれてありがとう')).toBeVisible();
  await expect(artist.getByRole('status')).toHaveText('みのり ポイント 500 歌ってくれてありがとう');
  // One comment and one gift make two. The repeated gift doesn't count as another.
  expect(await platform.count('CreateLiveStreamComment')).toBe(2);

  await closeConnection();
  await expect(artist.getByRole('alert')).toHaveText('ネットワークのエラーが発生しました。');
  // The message goes away without a tap, unlike the network errors that other tests close by hand.
  await expect(artist.getByRole('alert')).toHaveCount(0);

  await artist.getByRole('button', { name: 'カメラをオフにする' }).click();
  // With the camera off the fan's page drops the video element and shows the artist's name.
  await expect(fan.locator('video')).toHaveCount(0);
  await expect(fan.getByText('Lirel', { exact: true })).toBeVisible();
  await artist.getByRole('button', { name: 'カメラをオンにする' }).click();
  await expect.poll(() => receivesVideo(fan)).toBe(true);

  // Her manager's page doesn't know yet that she is on air. The video shows the one who joins the channel last.
  await manager.getByRole('button', { name: '配信開始' }).click();
  await manager.getByRole('button', { name: '移動する' }).click();
  await expect(artist.getByRole('alert')).toHaveText('ユーザーが重複しています。');
  // Replaced by the other page, the artist's own page is muted, while the fan goes on seeing a
  // picture.
  await expect(artist.getByRole('button', { name: '音声をオンにする' })).toBeVisible();
  await expect.poll(() => receivesVideo(fan)).toBe(true);
  await artist.reload();
  await expect.poll(() => receivesVideo(artist)).toBe(true);
  await expect.poll(() => receivesVideo(fan)).toBe(true);

  await manager.close();

  // The fan watches on another device for a while, and comes back to the first.
  const other = await fan.context().newPage();
  await other.goto(`/live/${liveStreamId}`);
  // The same fan can be in the channel only once, so the first page is pushed out and comes back
  // with a tap.
  await expect(fan.getByRole('alert')).toHaveText('ユーザーが重複しています。');
  await fan.getByRole('button', { name: '音声をオンにする' }).click();
  await expect.poll(() => receivesVideo(fan)).toBe(true);
  await other.close();

  // The fan's tab is hidden, and leaves the channel all the same: the video service bills each minute.
  await fan.evaluate(() => Object.defineProperty(document, 'visibilityState', { value: 'hidden' }));
  await artist.getByRole('button', { name: '閉じる' }).click();
  await artist.getByRole('button', { name: '終了する' }).click();
  await artist.waitForURL(`**/${liveStreamId}/finish`);
  // The label is followed by a `dd` with its value, so the figure is read from the sibling.
  const figure = (name: string) => artist.getByText(name).locator('xpath=following-sibling::dd');
  // The fan watched on two pages and is still one viewer. The 500 points confirm that the repeated
  // gift was booked once.
  await expect(figure('視聴者数')).toHaveText('1');
  await expect(figure('コメント数')).toHaveText('2');
  await expect(figure('ポイント獲得数')).toHaveText('500');
  await expect(fan.getByRole('alert')).toHaveText('このライブ配信は終了しました');
  await expect(fan.locator('video')).toHaveCount(0);
});

test('an artist who opens the stream by a link or on a second device is on air only after a tap, and another fan never', async ({
  page: artist,
  browser,
  platform,
}) => {
  test.skip(!hasNetwork, 'Without a network a browser finds no way to another one.');
  // `stream` is declared further down. That works because the test body runs only after the whole
  // module has been evaluated.
  await platform.records('LiveStream', 'evening', stream);
  const [fan, stranger] = [await (await browser.newContext()).newPage(), await (await browser.newContext()).newPage()];
  await Promise.all([signIn(artist, 'artist'), signIn(fan, 'rich'), signIn(stranger, 'other')]);
  await fan.goto('/live/evening');
  // Without a tap, some browsers play no sound.
  await fan.getByPlaceholder('コメントを入力').click();

  // Unless the company has configured it otherwise, the video service lets every viewer publish.
  const answer = waitForAnswer(stranger, 'LiveDetail');
  await stranger.goto('/live/evening');
  // The token is taken from the answer to this viewer's own page, so they join with what any
  // viewer receives.
  const { token } = (await (await answer).json()).data.liveStream;
  await stranger.evaluate(async (given) => {
    // The module is loaded in the browser from the page's own server. As the path is in a
    // variable, TypeScript doesn't try to resolve it.
    const address = '/video-service';
    const { default: service } = await import(address);
    const client = service.createClient();
    await client.setClientRole('host');
    await client.join('', 'evening', given, 'user-other');
    await client.publish(await service.createCameraVideoTrack());
    await client.publish(await service.createMicrophoneAudioTrack());
  }, token);

  const unmute = artist.getByRole('button', { name: '音声をオンにする' });
  await artist.goto('/console/live/evening');
  // Opened by its address, the stream is shown to the artist muted, and her tap on this button is
  // needed to be heard.
  await expect(unmute).toBeVisible();
  await artist.goto('/console/live/setting');
  const enter = artist.getByRole('button', { name: '移動する' });
  await expect(enter).toBeVisible();
  // Closing the dialog must not end the stream.
  await artist.keyboard.press('Escape');
  await enter.click();
  await artist.waitForURL('**/evening');
  await unmute.click();
  await expect(fan.getByRole('button', { name: '音声をオフにする' })).toBeVisible();
  await expect(artist.getByRole('button', { name: 'カメラをオンにする' })).toBeVisible();
  // The artist has only turned on her sound. A picture here could come only from the other viewer,
  // and the fan's page must not show it.
  await expect(fan.locator('video')).toHaveCount(0);
});

/**
 * A running stream of `artist-1` that is open to everyone and has no likes, viewers or points yet.
 * Tests spread it and replace single fields, such as `isPremium`. Where it has to compete with a
 * stream started on the page, `createdAt` is set to the present instead of 0.
 */
const stream = {
  artistId: 'artist-1',
  isPremium: false,
  status: 'live',
  createdAt: 0,
  startedAt: Date.now(),
  endedAt: null,
  likeCount: 0,
  subscriberCount: 0,
  tipTotal: 0,
};

/** Comments of a crowd in that stream, written now. */
const createComments = (count: number) =>
  Array.from({ length: count }, (_, number) => ({
    subject: 'LiveStream:evening',
    authorId: 'user-other',
    createdAt: Date.now(),
    content: `わあ${number}`,
  }));

test('on a bad connection each comment and each gift of a fan is sent once', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', stream);
  await signIn(page, 'rich');
  // Some networks let no WebSocket through: the stream's events never come.
  await page.routeWebSocket('**/graphql', (events) => events.close());
  // The name must match exactly, since ポイント is also the beginning of ポイントを送る.
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const sheet = page.getByRole('dialog');
  const findComment = (text: string) => page.getByLabel('コメント', { exact: true }).getByText(text, { exact: true });
  // Reads the first text in the sheet that consists only of digits and commas, and turns `1,200`
  // into 1200. One comma is removed, which is enough below a million.
  const balance = async () =>
    Number(
      (
        await sheet
          .getByText(/^[\d,]+$/)
          .first()
          .innerText()
      ).replace(',', ''),
    );

  // Points and card haven't been loaded yet, so there is nothing to fill in.
  await platform.next({ operation: 'LiveDetail', hold: true });
  await page.goto('/live/evening');
  await expect(button('ポイント')).toBeDisabled();
  await platform.release();
  await button('ポイント').click();
  const initialBalance = await balance();

  // The sheet is closed while the payment is pending.
  await platform.next({ operation: 'CreateLiveStreamComment', hold: true });
  await sheet.getByRole('textbox').fill('最高');
  await button('ポイントを送る').click();
  await sheet.getByRole('button', { name: '閉じる' }).click();
  await expect(sheet).toHaveCount(0);
  await button('ポイント').click();
  await sheet.getByRole('textbox').fill('もう一度');
  await platform.release();
  await expect(findComment('最高')).toBeVisible();
  // The answer to the first gift arrives while the next one is being written. It must neither
  // close the reopened sheet nor clear its text.
  await expect(sheet.getByRole('textbox')).toHaveValue('もう一度');

  await platform.next({ operation: 'CreateLiveStreamComment', drop: 'answer' });
  await button('ポイントを送る').click();
  await expect(page.getByRole('alert')).toBeVisible();
  // Phones add a space after a word.
  await sheet.getByRole('textbox').press('Space');
  await button('ポイントを送る').click();
  await expect(sheet).toHaveCount(0);
  await button('ポイント').click();
  // Each gift here costs 100 points. 最高 and もう一度 make 200, and the try repeated after the lost
  // answer costs nothing more, even with the space added to its text.
  expect(await balance()).toBe(initialBalance - 200);

  // Once a gift was answered, sending the same again is another gift.
  await platform.next({ operation: 'CreateLiveStreamComment', drop: 'answer' });
  await sheet.getByRole('textbox').fill('ありがとう');
  await button('ポイントを送る').click();
  // The first ありがとう was booked, but its answer was lost. Sending it again in the first round
  // repeats that gift, so 300 points are spent in all and the error has been on show. In the
  // second round the gift has been answered, so the same text is a new one and the total becomes
  // 400.
  for (const spent of [300, 400]) {
    await expect(page.getByRole('alert')).toBeVisible({ visible: spent === 300 });
    await sheet.getByRole('textbox').fill('ありがとう');
    await button('ポイントを送る').click();
    await expect(sheet).toHaveCount(0);
    await button('ポイント').click();
    await expect.poll(balance).toBe(initialBalance - spent);
  }
  await sheet.getByRole('button', { name: '閉じる' }).click();

  await platform.next({ operation: 'CreateLiveStreamComment', drop: 'answer' });
  const field = page.getByPlaceholder('コメントを入力', { exact: true });
  // The old message has to be gone first, or the next check for an alert could be met by it.
  await expect(page.getByRole('alert')).toBeHidden();
  await field.fill('こんばんは');
  await field.press('Enter');
  await expect(page.getByRole('alert')).toBeVisible();
  // A comment without an answer stays in the field so that Enter can send it again. Only success
  // clears it.
  await expect(field).toHaveValue('こんばんは');
  await field.press('Enter');
  await expect(field).toHaveValue('');
  await expect(findComment('こんばんは')).toHaveCount(1);
  // Three gifts with different or repeated texts would hide a mistake, so the total is checked:
  // 最高, もう一度, ありがとう twice and こんばんは make five. The three tries repeated after a lost answer add
  // nothing.
  expect(await platform.count('CreateLiveStreamComment')).toBe(5);
});

test('comments written while the connection was lost come with the next one', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', stream);
  await signIn(page, 'rich');
  const connections: WebSocketRoute[] = [];
  await page.routeWebSocket('**/graphql', (events) => {
    const server = events.connectToServer();
    // With a handler on the server's side, Playwright no longer forwards messages by itself. Each
    // one has to be passed on here, or the page would receive nothing.
    server.onMessage((message) => {
      events.send(message);
      // The first counts have come, so the screen has subscribed.
      if (String(message).includes('"next"')) connections.push(events);
    });
  });
  await page.goto('/live/evening');
  await expect.poll(() => connections.length).toBeGreaterThan(0);
  const comment = { subject: 'LiveStream:evening', authorId: 'user-other', createdAt: Date.now(), content: 'トンネルの間' };
  await platform.records('Comment', 'missed', comment);
  // 1012 is the WebSocket close code for a service that restarts. The page is expected to connect
  // again and then to ask for what it missed.
  await connections[0]?.close({ code: 1012 });
  await expect(page.getByLabel('コメント', { exact: true }).getByText(comment.content)).toBeVisible();
});

test('an artist misses no gift sent while the connection was lost, however many follow, and has the newest in view', async ({
  page: artist,
  browser,
  platform,
}) => {
  await platform.records('LiveStream', 'evening', stream);
  const fan = await (await browser.newContext()).newPage();
  await Promise.all([signIn(artist, 'artist'), signIn(fan, 'rich')]);
  let socket: WebSocketRoute | undefined;
  await artist.routeWebSocket('**/graphql', (events) => {
    events.connectToServer();
    // Overwritten with each new connection, so closing `socket` later hits the one in use.
    socket = events;
  });
  await Promise.all([artist.goto('/console/live/evening'), fan.goto('/live/evening')]);
  await artist.getByRole('button', { name: 'コメント' }).click();
  async function sendComment(text: string) {
    await fan.getByPlaceholder('コメントを入力').fill(text);
    await fan.keyboard.press('Enter');
    // Waiting for the artist's page to announce the text shows that the event has come through the
    // current connection.
    await expect(artist.getByRole('status')).toContainText(text);
  }
  // The artist's and the fan's page subscribe once each. A comment sent before that would not
  // arrive as an event; the artist's new connection raises the count to 3 later on.
  await expect.poll(() => platform.count('LiveStreamCommentCreated')).toBe(2);
  await sendComment('こんばんは');

  const [gift, ...others] = createComments(40);
  await platform.records('Comment', 'gift', { ...gift, tip: { points: 700 } });
  // The points are also added to the time in milliseconds, so the order is known: the other 39
  // comments get 0 to 38 points, and the one with 38 is the newest of them.
  const createGift = (points: number) => ({ createdAt: Date.now() + points, tip: { points } });
  await Promise.all(
    others.map((comment, index) => platform.records('Comment', comment.content, { ...comment, ...createGift(index) })),
  );
  // While the older comments are held back, a new one comes in over the fresh connection. The gap
  // between the two has to be filled afterwards, down to the gift of 700 points at its far end.
  await platform.next({ operation: 'getOlderComments', hold: true });
  await socket?.close({ code: 1012 });
  await expect.poll(() => platform.count('LiveStreamCommentCreated')).toBe(3);
  await sendComment('おかえり');
  await platform.release();
  await expect(artist.getByRole('button', { name: '700' })).toBeVisible();
  // The gifts that were fetched late must not leave the artist at an older place: the newest one
  // has to be in view.
  await expect(artist.getByRole('button', { name: '38' })).toBeInViewport();
});

test('in a crowd a fan follows the talk, and blocks the one whom the menu names', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', stream);
  await signIn(page, 'rich');
  let lastEvent = '';
  let socket: WebSocketRoute | undefined;
  await page.routeWebSocket('**/graphql', (events) => {
    socket = events;
    events.connectToServer().onMessage((message) => {
      // Keeps the latest real comment event. It serves as the pattern for the crowd, so invented
      // events have the shape the page expects.
      if (String(message).includes('"liveStreamCommentCreated"')) lastEvent = String(message);
      events.send(message);
    });
  });
  await page.goto('/live/evening');
  await expect.poll(() => platform.count('LiveStreamCommentCreated')).toBe(1);
  await page.getByPlaceholder('コメントを入力').fill('こんばんは');
  await page.keyboard.press('Enter');
  // Without a first event there would be no pattern, and parsing the empty text would throw.
  await expect.poll(() => lastEvent).not.toBe('');

  let count = 0;
  // Parses the pattern anew on each call, gives it the next number as id, text and author, and
  // sends it straight to the page. Number 17 is `said-17`, written by `fan-17` with the name 17人目.
  // The platform knows nothing of these comments.
  const receiveComment = () => {
    const event = JSON.parse(lastEvent);
    const comment = event.payload.data.liveStreamCommentCreated;
    count += 1;
    Object.assign(comment, { id: `said-${count}`, content: `わあ${count}`, createdAt: Date.now() });
    Object.assign(comment.commenter, { id: `fan-${count}`, displayName: `${count}人目` });
    socket?.send(JSON.stringify(event));
  };
  const timer = setInterval(receiveComment, 30);

  const list = page.getByLabel('コメント', { exact: true });
  const scrollTop = () => list.evaluate((box) => box.scrollTop);
  await expect.poll(() => count).toBeGreaterThan(60);
  // The list counts from its lower end: 0 is the newest comment and negative values lead to older
  // ones. After being moved up by 250 pixels it must return to 0 by itself as new comments come
  // in.
  await list.evaluate((box) => box.scrollTo({ top: -250 }));
  await expect.poll(scrollTop).toBe(0);

  // The list scrolls on while the fan taps, so the menu has to name the author of the tapped comment.
  const menu = page.getByRole('dialog', { name: /わあ/ });
  const { x, y, height } = (await list.boundingBox()) ?? { x: 0, y: 0, height: 0 };
  // The tap goes to a fixed point near the lower left corner, where comments are moving past. It
  // can miss one, so it is repeated until a menu opens.
  await expect(async () => {
    await page.mouse.click(x + 60, y + height - 20);
    await expect(menu).toBeVisible({ timeout: 500 });
  }).toPass();
  // Read before the block is sent, while comments are still streaming in, to compare later what
  // the menu promised with whom it blocked.
  const named = await menu.innerText();
  await menu.getByRole('button', { name: 'ブロック' }).click();
  await expect.poll(() => platform.count('BlockUser')).toBeGreaterThan(0);
  clearInterval(timer);
  const blocking = (await platform.operations()).find(({ operation }) => operation === 'BlockUser');
  const number = String(blocking?.variables.id).replace('fan-', '');
  // If `fan-17` was blocked, the menu must begin with 17人目 and contain わあ17. The `s` flag lets the
  // dot match line breaks between the two.
  expect(named).toMatch(new RegExp(`^${number}人目\\s.*\\sわあ${number}\\s`, 's'));

  // After the menu is closed the list follows the newest comments again, though the tapped one is further up by now.
  await list.getByRole('button').first().click();
  await expect(menu).toBeVisible();
  // The timer is stopped by now. These ten comments arrive while the menu is open, so the tapped
  // one is no longer at the newest end.
  for (let more = 0; more < 10; more++) receiveComment();
  await expect(list).toContainText(`わあ${count}`);
  await menu.getByRole('button', { name: 'キャンセル' }).click();
  await expect(menu).toHaveCount(0);
  await expect.poll(scrollTop).toBe(0);
});

/** Lets a test hold back the answers of `getUserMedia`, and count the cameras and microphones that are on. */
async function watchDevices(page: Page) {
  await page.addInitScript(() => {
    const tracks: MediaStreamTrack[] = [];
    const waiting: (() => void)[] = [];
    const devices = navigator.mediaDevices;
    // The method has to stay bound to `mediaDevices`, because browsers reject a call without its
    // object.
    const getUserMedia = devices.getUserMedia.bind(devices);
    const control = {
      isHolding: false,
      waiting: () => waiting.length,
      // A stopped track has the state `ended`, so only devices that are still on are counted.
      countActive: () => tracks.filter(({ readyState }) => readyState === 'live').length,
      readMicrophone: () => tracks.find(({ kind }) => kind === 'audio')?.getSettings(),
      release() {
        control.isHolding = false;
        // `splice(0)` empties the list and returns its entries, so each waiting request is let go
        // once.
        for (const resolve of waiting.splice(0)) resolve();
      },
    };
    devices.getUserMedia = async (constraints) => {
      // A held request waits before the real call. Until it is released no track exists, and no
      // device counts as on.
      if (control.isHolding) await new Promise<void>((resolve) => void waiting.push(resolve));
      const stream = await getUserMedia(constraints);
      tracks.push(...stream.getTracks());
      return stream;
    };
    Object.assign(window, { devices: control });
  });
  type Devices = {
    isHolding: boolean;
    waiting: () => number;
    countActive: () => number;
    readMicrophone: () => MediaTrackSettings | undefined;
    release: () => void;
  };
  // The callback is sent to the page as source text and called with `window.devices`. It can use
  // its argument, but no variable of the test around it.
  const runInPage = <Value>(callback: (devices: Devices) => Value) =>
    page.evaluate(`(${callback.toString()})(window.devices)`) as Promise<Value>;
  return {
    hold: () => runInPage((devices) => void (devices.isHolding = true)),
    release: () => runInPage((devices) => devices.release()),
    expectRequest: () => expect.poll(() => runInPage((devices) => devices.waiting())).toBeGreaterThan(0),
    readMicrophone: () => runInPage((devices) => devices.readMicrophone()),
    expectActive: (count: number) => expect.poll(() => runInPage((devices) => devices.countActive())).toBe(count),
  };
}

test('an artist whose start or end goes unanswered has one stream, and leaves it', async ({ page, platform }) => {
  await signIn(page, 'artist');
  await page.goto('/console/live/setting');
  const start = page.getByRole('button', { name: '配信開始' });
  await expect(start).toBeEnabled();
  await page.waitForLoadState('networkidle');
  // The stream runs all the same, so the next tap asks what to do with it.
  await platform.next({ operation: 'StartLiveStream', drop: 'answer' });
  await start.click();
  await closeNetworkError(page);
  await start.click();
  // The second tap comes while the next page is loading.
  await page.route(/ConsoleLiveDetail/, (route) => void setTimeout(() => route.continue(), 1000));
  // Both clicks run inside the page on the same element. Playwright's own click would look for the
  // button again and wait until it can be used.
  await page.getByRole('button', { name: '移動する' }).evaluate((button: HTMLElement) => {
    button.click();
    setTimeout(() => button.click(), 300);
  });
  await page.waitForURL(/\/console\/live\/\w{20}$/);
  await expect(page.getByRole('button', { name: 'カメラをオフにする' })).toBeVisible();
  await expect(page.getByRole('button', { name: '音声をオフにする' })).toBeVisible();
  // The page also polls the stream every ten seconds, and would leave by that as well.
  await platform.next({ operation: 'ConsoleLiveDetail', hold: true, times: 9 });
  await platform.next({ operation: 'EndLiveStream', drop: 'answer' });
  const end = page.getByRole('button', { name: '終了する' });
  await page.getByRole('button', { name: '閉じる', exact: true }).click();
  await end.click();
  await closeNetworkError(page);
  await end.click();
  await expect(page).toHaveURL(/\/finish$/);
  // The start was tapped twice, yet only one stream was created.
  expect(await platform.count('CreateLiveStream')).toBe(1);
});

test('after a refused or lost start the next one goes on air, whatever has ended meanwhile', async ({ page, platform }) => {
  await signIn(page, 'artist');
  await page.goto('/console/live/setting');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // A changed address alone isn't enough: the start button must be gone as well before the next
  // step looks for buttons.
  async function expectOnAir() {
    await page.waitForURL(/\/console\/live\/\w{20}$/);
    await expect(button('配信開始')).toBeHidden();
  }
  // The switch toggles, so the second call restores the first choice. The three tries run with one
  // audience, the other, and the first again.
  async function changeAudience() {
    await button('配信設定').click();
    await page.getByRole('switch', { name: 'メンバー限定' }).click();
    await button('設定を保存').click();
  }
  // The id is read from the last start the platform received, as the page doesn't show it when the
  // start has failed.
  async function getLastStartedId() {
    const { variables } = (await platform.operations()).findLast(({ operation }) => operation === 'StartLiveStream') ?? {};
    return String(variables?.id);
  }

  // The second stream takes the place of the first, whose options come again with the third try.
  for (const userMessage of ['混み合っています。', 'まだ混み合っています。']) {
    await platform.next({ operation: 'StartLiveStream', error: { userMessage } });
    await button('配信開始').click();
    await expect(page.getByRole('alert')).toHaveText(userMessage);
    await changeAudience();
  }
  await button('配信開始').click();
  await expectOnAir();
  // The last message may still stand there, with a button of the same name.
  await button('閉じる').first().click();
  await button('終了する').click();
  await page.waitForURL('**/finish');
  await page.getByRole('link', { name: '閉じる' }).click();

  // After the refused start the artist streams from another device, which the next tap doesn't end without asking.
  await page.goto('/console/live/setting');
  await platform.next({ operation: 'StartLiveStream', error: { userMessage: '混み合っています。' } });
  await button('配信開始').click();
  await expect(page.getByRole('alert')).toBeVisible();
  // This stands for the stream on the other device. Its present `createdAt` makes it newer than
  // the refused one.
  await platform.records('LiveStream', 'evening', { ...stream, createdAt: Date.now() });
  await button('配信開始').click();
  await button('ライブ配信を終了する').click();
  await page.waitForURL('**/evening/finish');

  // While a start hangs the artist goes live on another device, which the page shows after the late answer.
  await page.goto('/console/live/setting');
  await platform.next({ operation: 'StartLiveStream', hold: true });
  // Earlier starts are in the count as well, so the wait below is for one more than now.
  const starts = await platform.count('StartLiveStream');
  await button('配信開始').click();
  await expect.poll(() => platform.count('StartLiveStream')).toBe(starts + 1);
  // The hanging start is canceled and the other stream is running before the late answer is let
  // through. The page therefore gets an answer that is already out of date.
  await platform.records('LiveStream', await getLastStartedId(), { status: 'canceled' });
  await platform.records('LiveStream', 'evening', { ...stream, createdAt: Date.now() });
  await platform.release();
  await page.getByRole('alert').getByRole('button').click();
  await button('配信開始').click();
  await button('ライブ配信を終了する').click();
  await page.waitForURL('**/evening/finish');

  // After the lost start the artist streams from another device, and finishes there.
  await page.goto('/console/live/setting');
  await page.waitForLoadState('networkidle');
  await platform.next({ operation: 'StartLiveStream', drop: 'request' });
  await button('配信開始').click();
  await expect(page.getByRole('alert')).toBeVisible();
  // The request never arrived, and the stream is over in the records as well. The next tap must go
  // on air without asking about a stream that no longer runs.
  await platform.records('LiveStream', await getLastStartedId(), { status: 'canceled' });
  await button('配信開始').click();
  await expectOnAir();
});

test('a stream that had begun all the same has what the artist chose: camera and microphone off, members only', async ({
  page,
  platform,
}) => {
  await signIn(page, 'artist');
  await page.goto('/console/live/setting');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // Both stay within reach while the options are open, on a desktop too.
  await page.setViewportSize({ width: 1280, height: 800 });
  await button('配信設定').click();
  await page.getByLabel('カメラをオフにする').click();
  await page.getByLabel('音声をオフにする').click();
  await page.getByRole('switch', { name: 'メンバー限定' }).click();
  await button('設定を保存').click();
  // The stream begins with the chosen options, but the page doesn't learn of it. The next tap
  // finds it running, and the artist enters it through the dialog.
  await platform.next({ operation: 'StartLiveStream', drop: 'answer' });
  await button('配信開始').click();
  await page.getByRole('alert').getByRole('button').click();
  await button('配信開始').click();
  await button('移動する').click();
  await page.waitForURL(/\/console\/live\/\w{20}$/);
  // The buttons offer to turn both on, so both are off, although the stream was entered by the
  // dialog and not by its own start.
  await expect(button('カメラをオンにする')).toBeVisible();
  await expect(button('音声をオンにする')).toBeVisible();
  await expect(page.getByText('メンバー限定')).toBeVisible();
});

test('an artist who returns to a running stream is seen and heard only with what was on', async ({ page, platform }) => {
  // Collects what the page publishes in the order it is sent, as `audio on` or `video off`. The
  // listener is added before sign-in, so no connection is missed.
  const published: string[] = [];
  page.on('websocket', (socket) =>
    socket.on('framesent', ({ payload }) => {
      const { type, media, isOn } = JSON.parse(String(payload));
      if (type === 'publish') published.push(`${media} ${isOn ? 'on' : 'off'}`);
    }),
  );
  // Compares the whole history so far, so anything published in addition fails as well as anything
  // missing.
  const expectPublished = (text: string) => expect.poll(() => published.join(', ')).toBe(text);
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  async function openSetting() {
    await button('メニュー').click();
    await button('ライブ配信').click();
  }

  await signIn(page, 'artist');
  await page.goto('/console/dashboard');
  await openSetting();
  await button('配信開始').click();
  await expectPublished('audio on, video on');
  await button('カメラをオフにする').click();
  await page.goBack();
  await openSetting();
  await button('移動する').click();
  // The camera was turned off before leaving. Entering again adds only `audio on`.
  await expectPublished('audio on, video on, video off, audio on');

  // By any other way the page waits for a tap.
  await page.goBack();
  await expect(button('移動する')).toBeVisible();
  // Going forward leads to the same stream without a tap on a button of the page, so the
  // microphone stays off until the artist turns it on.
  await page.goForward();
  await expect(button('音声をオンにする')).toBeVisible();

  // The microphone is turned off before the setting page knows of the stream.
  await platform.next({ operation: 'ConsoleLiveSetting', hold: true });
  await page.goBack();
  await button('音声をオフにする').click();
  await platform.release();
  // The camera is turned on before the next page knows of it.
  await platform.next({ operation: 'ConsoleLiveDetail', hold: true });
  await button('移動する').click();
  await page.waitForURL(/\/console\/live\/\w{20}$/);
  await button('カメラをオンにする').click();
  await expect(button('カメラをオフにする')).toBeVisible();
  await platform.release();
  // Only `video on` has been added: the camera was switched on while the details were pending, and
  // the microphone stayed off as left on the page before.
  await expectPublished('audio on, video on, video off, audio on, video on');
  await expect(button('音声をオンにする')).toBeVisible();

  // The next stream begins with both, even if the artist has left before the answer to its start.
  await button('閉じる').click();
  await button('終了する').click();
  await page.getByRole('link', { name: '閉じる' }).click();
  await openSetting();
  await platform.next({ operation: 'StartLiveStream', hold: true });
  await button('配信開始').click();
  await expect.poll(() => platform.count('StartLiveStream')).toBe(2);
  // The artist leaves while the start is pending, and the answer arrives when its page is no
  // longer shown.
  await page.goBack();
  const started = waitForAnswer(page, 'StartLiveStream');
  await platform.release();
  await started;
  await openSetting();
  await button('移動する').click();
  // The last two entries belong to the new stream. The muted microphone of the stream before has
  // no effect on it.
  await expectPublished('audio on, video on, video off, audio on, video on, audio on, video on');
});

test('who turned the microphone on by mistake gets it off, however hastily they tap', async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/live/setting');
  const unmuteButton = page.getByRole('button', { name: '音声をオンにする' });
  await page.getByRole('button', { name: '音声をオフにする' }).click();
  await unmuteButton.click();
  await expect(async () => {
    // The pointer is still over the button from the click before. Raw presses go there at once,
    // without the waiting that Playwright's `click` does, and are repeated after 50 milliseconds
    // until the sound is off.
    await page.mouse.down();
    await page.mouse.up();
    await expect(unmuteButton).toBeVisible({ timeout: 100 });
  }).toPass({ intervals: [50] });
});

test('a stream for members that is over sells no membership', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', { ...stream, isPremium: true });
  await signIn(page, 'empty');
  await page.goto('/live/evening');
  // While the stream runs, the dialog does appear for this fan. That gives the missing dialog
  // after its end a meaning.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await platform.records('LiveStream', 'evening', { status: 'ended', endedAt: Date.now() });
  await page.reload();
  await expect(page.getByText('このライブ配信は終了しました')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('an artist opens her own stream for members from her home', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', { ...stream, isPremium: true });
  await signIn(page, 'artist');
  await page.goto('/home');
  const detail = waitForAnswer(page, 'LiveDetail');
  await page.getByRole('link', { name: 'LIVE', exact: true }).click();
  // With the stream's details answered and her own notice shown, a dialog for members would have
  // had its chance to appear.
  await detail;
  await expect(page.getByText('自分の配信は再生されません。')).toBeVisible();
  await expect(page.getByPlaceholder('コメントを入力')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a tab left open after the stream asks no more whether it runs', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', stream);
  await signIn(page, 'rich');
  await page.clock.install();
  await page.goto('/live/evening');
  const poll = 'ArtistCurrentLiveStream';
  await expect.poll(() => platform.count(poll)).toBeGreaterThan(0);
  await platform.records('LiveStream', 'evening', { status: 'ended', endedAt: Date.now() });
  const message = page.getByText('このライブ配信は終了しました');
  await expect(async () => {
    // `runFor` fires the timers that fall due on the way, so the ten seconds bring the next poll.
    // The end is noticed by that alone, without a reload.
    await page.clock.runFor(10_000);
    await expect(message).toBeVisible();
  }).toPass();
  const count = await platform.count(poll);
  // Another 30 seconds pass on the page's clock, time enough for three polls. The count has to
  // stay as it was.
  for (let polls = 0; polls < 3; polls += 1) await page.clock.runFor(10_000);
  expect(await platform.count(poll)).toBe(count);
});

test('with the keyboard open a fan sees what they type', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', stream);
  const comment = {
    subject: 'LiveStream:evening',
    authorId: 'user-other',
    createdAt: Date.now(),
    content: 'こんばんは！'.repeat(15),
  };
  // Four comments of 90 characters each fill the small screen, so the field would be pushed out if
  // the list didn't give way.
  for (const id of ['a', 'b', 'c', 'd']) await platform.records('Comment', id, comment);
  await signIn(page, 'rich');
  await page.goto('/live/evening');
  await expect(page.getByText(comment.content).last()).toBeVisible();
  // The lower height takes the place of an open keyboard.
  await page.setViewportSize({ width: 390, height: 400 });
  await expect(page.getByPlaceholder('コメントを入力')).toBeInViewport({ ratio: 1 });
});

test('whenever and however the artist leaves, camera and microphone go off', async ({ page }) => {
  // Comes before sign-in, so that the page's first request for a camera already goes through the
  // replaced function.
  const devices = await watchDevices(page);
  await signIn(page, 'artist');
  await page.goto('/console/dashboard');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  async function openSetting() {
    await page.getByRole('button', { name: 'メニュー' }).click();
    await page.getByRole('button', { name: 'ライブ配信' }).click();
    await expect(button('配信開始')).toBeVisible();
  }

  await openSetting();
  // Two devices are on: the camera and the microphone.
  await devices.expectActive(2);
  // Noise suppression would fade music.
  expect(await devices.readMicrophone()).toMatchObject({ noiseSuppression: false, echoCancellation: true });
  await page.goBack();
  await devices.expectActive(0);

  // The hold is a flag in the current document. It lasts because opening the setting from the menu
  // doesn't load the page anew.
  await devices.hold();
  await openSetting();
  await devices.expectRequest();
  await button('カメラをオンにする').click();
  await button('閉じる').click();
  await page.waitForURL('**/console/dashboard');
  // The devices arrive only after the artist has left the setting page, and must be turned off
  // although nobody there uses them.
  await devices.release();
  await devices.expectActive(0);

  // On air before the devices are there, and gone again.
  await openSetting();
  await devices.expectActive(2);
  await devices.hold();
  await button('配信開始').click();
  await page.waitForURL(/\/console\/live\/\w{20}$/);
  await devices.expectRequest();
  await button('閉じる').click();
  await button('終了する').click();
  await page.waitForURL('**/finish');
  // The same after a stream: it is over before its devices are handed out, and none of them may
  // stay on.
  await devices.release();
  await devices.expectActive(0);
  await page.getByRole('link', { name: '閉じる' }).click();

  await openSetting();
  await devices.expectActive(2);
  await button('音声をオフにする').click();
  // Muting on the setting page stops the microphone itself, so only the camera is left. The start
  // must not turn it on again.
  await devices.expectActive(1);
  await button('配信開始').click();
  await page.waitForURL(/\/console\/live\/\w{20}$/);
  await expect(button('カメラをオフにする')).toBeVisible();
  await expect(button('音声をオンにする')).toBeVisible();
  await expect(page.getByRole('alert')).toBeHidden();
  await devices.expectActive(1);

  await button('カメラをオフにする').click();
  await button('音声をオンにする').click();
  await expect(button('音声をオフにする')).toBeVisible();
  // One device again, but the other one: the camera was turned off and the microphone turned on.
  await devices.expectActive(1);

  // To another site, and Back to the page from the back/forward cache: on air again, with what was on.
  await page.evaluate(() => window.dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true })));
  await devices.expectActive(0);
  // The page answers `pageshow` with a full load, so the wait for it is set up before the event is
  // sent.
  const loaded = page.waitForEvent('load');
  await page.evaluate(() => window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })));
  await loaded;
  await expect(button('音声をオフにする')).toBeVisible();
  await expect(button('カメラをオンにする')).toBeVisible();
  // The new document counts from zero, so this one is the microphone that was turned on again
  // after the load.
  await devices.expectActive(1);

  // Signed out in another tab.
  const other = await page.context().newPage();
  await other.goto('/setting');
  await other.getByRole('button', { name: 'ログアウト' }).click();
  await expect(button('音声をオフにする')).toBeHidden();
  await devices.expectActive(0);
});
