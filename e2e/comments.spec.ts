import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'sources', viewport: { width: 360, height: 740 }, deviceScaleFactor: 2 });

const sample = (page: Page) => page.getByRole('region', { name: 'CommentListSection, ReplyInputBar' });
const open = (page: Page) => page.goto('/gallery.html?section=comments');

/** Creates a photo as a camera takes it: not of one colour, and so a large file. */
const createPhoto = (page: Page) =>
  page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 1600, height: 1200 });
    const context = canvas.getContext('2d');
    for (let stripe = 0; context && stripe < 400; stripe += 1) {
      context.fillStyle = `hsl(${stripe * 7} 80% 50%)`;
      context.fillRect((stripe * 97) % 1600, (stripe * 61) % 1200, 200, 90);
    }
    return canvas.toDataURL('image/jpeg').split(',')[1];
  });

async function choosePhoto(page: Page, buffer: Buffer) {
  const chooser = page.waitForEvent('filechooser');
  await sample(page).getByRole('button', { name: '画像を追加' }).click();
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer });
}

test('a photo goes through the crop into a comment, also after a failed upload', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await open(page);
  await expect(sample(page).getByRole('button', { name: '送信' })).toBeDisabled(); // guests could tap it, to log in
  const photo = Buffer.from(await createPhoto(page), 'base64');

  await choosePhoto(page, Buffer.concat([photo, Buffer.alloc(10 * 1024 * 1024 + 1 - photo.length)]));
  await expect(page.getByText('許可する最大サイズを超えています')).toBeVisible();

  await choosePhoto(page, photo);
  const dialog = page.getByRole('dialog', { name: '画像編集' });
  await expect(dialog.getByText('枠内が表示されます')).toBeVisible();
  await platform.next({ operation: 'upload', status: 403 });
  await dialog.getByRole('button', { name: '保存' }).click();
  await expect(page.getByRole('alert')).toHaveText('エラー');
  // A finger slides over the whole photo, and still leaves a frame that can be widened again.
  const corner = dialog.getByRole('button', { name: '右下の角' });
  await corner.dragTo(dialog, { targetPosition: { x: 0, y: 0 } });
  await corner.dragTo(dialog, { targetPosition: { x: 359, y: 739 } });
  // The phone is folded, which makes the image smaller below a frame that was moved.
  await dialog.getByRole('group', { name: '表示する範囲' }).press('ArrowUp');
  await page.setViewportSize({ width: 320, height: 740 });
  await platform.next({ operation: 'upload', hold: true });
  await dialog.getByRole('button', { name: '保存' }).dblclick();
  await platform.release();
  await expect(dialog).toHaveCount(0);

  const composer = sample(page).getByRole('form');
  const cropped = composer.locator('img');
  await expect(cropped).toHaveJSProperty('naturalWidth', 1600);
  const file = await page.request.get((await cropped.getAttribute('src')) ?? '');
  expect((await file.body()).length).toBeLessThan(photo.length * 1.2);
  await expect(composer.getByRole('button', { name: '画像を追加' })).toBeDisabled();
  await composer.getByRole('textbox').fill('写真です');
  await composer.getByRole('button', { name: '送信' }).dblclick();
  const sent = sample(page).getByRole('article', { name: 'わたし' }).filter({ hasText: '写真です' });
  await expect(sent.getByRole('button', { name: '拡大' })).toBeVisible();
  await expect(sent).toHaveCount(1);
  await expect(composer.getByRole('textbox')).toHaveValue('');
  await expect(composer.getByRole('button', { name: '画像を追加' })).toBeEnabled();
});

test('a comment has 200 letters, and a failed one is still there', async ({ page }) => {
  await signIn(page, 'rich');
  await open(page);
  const composer = sample(page).getByRole('form');
  const send = composer.getByRole('button', { name: '送信' });
  await expect(send).toBeDisabled();
  await composer.getByRole('textbox').fill('あ'.repeat(201));
  await expect(composer.getByText('201/200')).toBeVisible();
  await expect(send).toBeDisabled();
  await composer.getByRole('textbox').fill('あ'.repeat(200));
  await expect(send).toBeEnabled();

  await sample(page).getByRole('switch').check();
  await send.click();
  await expect(send).toBeDisabled();
  await expect(send).toBeEnabled();
  await expect(composer.getByText('200/200')).toBeVisible();
});

test('a guest reads page by page, also after a failure, and is asked to log in for the rest', async ({ page }) => {
  await open(page);
  const rows = sample(page).getByRole('article');
  await expect(rows.first()).toBeVisible();
  const scrollDown = async () => {
    await sample(page).getByRole('article').first().hover();
    await page.mouse.wheel(0, 20_000);
  };
  await sample(page).getByRole('switch').check();
  await scrollDown();
  const retry = sample(page).getByRole('button', { name: 'もう一度読み込む' });
  await expect(retry).toBeVisible();
  await sample(page).getByRole('switch').uncheck();
  await retry.click();
  await expect(sample(page).getByText('11番目のコメントです', { exact: true })).toBeAttached();

  await sample(page).getByRole('button', { name: '送信' }).click();
  await expect(page.getByRole('dialog').getByRole('button', { name: 'ログイン' })).toBeVisible();
});

test('older comments appear above, and the reader stays where they were', async ({ page }) => {
  await open(page);
  const thread = page.getByRole('region', { name: 'CommentListSection, inverted' });
  await expect(thread.getByText('NEW', { exact: true })).toBeVisible();
  const oldest = thread.getByText('10番目のコメントです', { exact: true });
  await oldest.scrollIntoViewIfNeeded();
  const getTop = async () => Math.round((await oldest.boundingBox())?.y ?? 0);
  const before = await getTop();
  await expect(thread.getByText('20番目のコメントです', { exact: true })).toBeAttached();
  expect(await getTop()).toBe(before);
  await expect(thread.getByText('21番目のコメントです', { exact: true })).not.toBeAttached();
});
