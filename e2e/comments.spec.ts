/*
 * Checks how a fan writes comments on a phone: choosing, cropping and sending a photo, the limit
 * of 200 letters, and whether new comments and answers come into view. `open` signs in and loads a
 * long thread, and `getComposer` finds the form by its accessible name there and on other pages.
 * `choosePhoto` hands over bytes from memory, drawn on a canvas by `createPhoto` or made by
 * `createImage`. Failures and delays are arranged through `platform` before the click that meets
 * them.
 */
import type { Page } from '@playwright/test';
import { createImage, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 }, deviceScaleFactor: 2 });

const getComposer = (page: Page) => page.getByRole('form', { name: 'コメントを送る' });

async function open(page: Page) {
  await signIn(page, 'rich');
  await page.goto('/threads/thread-long');
}

/** Creates a photo as a camera takes it: not of one colour, and so a large file. */
const createPhoto = (page: Page) =>
  page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 1600, height: 1200 });
    const context = canvas.getContext('2d');
    for (let stripe = 0; context && stripe < 400; stripe += 1) {
      // The hue wraps after a full circle, and the remainders scatter the stripes over the canvas.
      // Stripe 20, for example, has hue 140 and starts at x = 1940 % 1600 = 340 and y = 1220 %
      // 1200 = 20.
      context.fillStyle = `hsl(${stripe * 7} 80% 50%)`;
      context.fillRect((stripe * 97) % 1600, (stripe * 61) % 1200, 200, 90);
    }
    // A data URL has its Base64 content after the comma. As a string it can be returned from the
    // page, and the test turns it back into bytes.
    return canvas.toDataURL('image/jpeg').split(',')[1];
  });

async function choosePhoto(page: Page, buffer: Buffer) {
  // The wait has to start before the click, which would otherwise open the chooser with nobody
  // listening.
  const chooser = page.waitForEvent('filechooser');
  await getComposer(page).getByRole('button', { name: '画像を追加' }).click();
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer });
}

test('a photo goes through the crop into a comment, also after a failed upload', async ({ page, platform }) => {
  await open(page);
  const composer = getComposer(page);
  await expect(composer.getByRole('button', { name: '送信' })).toBeDisabled(); // guests could tap it, to log in
  const photo = Buffer.from(await createPhoto(page), 'base64');

  // Zeros fill the photo up to 10,485,761 bytes, one more than 10 MiB. The beginning is still that
  // of a real JPEG, so the size is what gets it refused.
  await choosePhoto(page, Buffer.concat([photo, Buffer.alloc(10 * 1024 * 1024 + 1 - photo.length)]));
  await expect(page.getByText('許可する最大サイズを超えています')).toBeVisible();

  await choosePhoto(page, photo);
  const dialog = page.getByRole('dialog', { name: '画像編集' });
  await expect(dialog.getByText('枠内が表示されます')).toBeVisible();
  // The failed upload must leave the dialog open with the photo in it, because the next steps go
  // on in the same dialog.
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
  // With the upload held, the second click of the double click comes while the first is still
  // being dealt with. Two resulting images would make the locator `cropped` ambiguous and fail the
  // test.
  await platform.next({ operation: 'upload', hold: true });
  await dialog.getByRole('button', { name: '保存' }).dblclick();
  await platform.release();
  await expect(dialog).toHaveCount(0);

  const cropped = composer.locator('img');
  // The crop keeps the photo's own width, although the screen is 320 pixels wide by now.
  await expect(cropped).toHaveJSProperty('naturalWidth', 1600);
  const file = await page.request.get((await cropped.getAttribute('src')) ?? '');
  // Encoding the crop again may add less than a fifth: a photo of 500,000 bytes has to stay below
  // 600,000.
  expect((await file.body()).length).toBeLessThan(photo.length * 1.2);
  // One image is all a comment takes. The button comes back once the comment is sent.
  await expect(composer.getByRole('button', { name: '画像を追加' })).toBeDisabled();
  await composer.getByRole('textbox').fill('写真です');
  await composer.getByRole('button', { name: '送信' }).dblclick();
  const sent = page.getByRole('article', { name: 'みのり' }).filter({ hasText: '写真です' });
  await expect(sent.getByRole('button', { name: '拡大' })).toBeVisible();
  await expect(sent).toHaveCount(1);
  await expect(composer.getByRole('textbox')).toHaveValue('');
  await expect(composer.getByRole('button', { name: '画像を追加' })).toBeEnabled();
});

test('a drawing without a background gets a white one', async ({ page }) => {
  await open(page);
  await choosePhoto(page, (await createImage(page)).buffer);
  await page.getByRole('button', { name: '保存' }).click();
  const cropped = getComposer(page).locator('img');
  // Drawing an image that hasn't loaded leaves the canvas transparent, and the pixel would be read
  // as 0,0,0,0.
  await expect(cropped).toHaveJSProperty('complete', true);
  const colour = await cropped.evaluate((image: HTMLImageElement) => {
    const context = document.createElement('canvas').getContext('2d');
    context?.drawImage(image, 0, 0);
    return context?.getImageData(0, 0, 1, 1).data.join();
  });
  expect(colour).toBe('255,255,255,255');
});

test('a comment has 200 letters, and a failed one is still there', async ({ page, platform }) => {
  await open(page);
  const composer = getComposer(page);
  const send = composer.getByRole('button', { name: '送信' });
  await expect(send).toBeDisabled();
  // The field accepts more than the limit and the counter shows it; what is blocked is sending.
  // 201 and 200 letters test both sides of the limit.
  await composer.getByRole('textbox').fill('あ'.repeat(201));
  await expect(composer.getByText('201/200')).toBeVisible();
  await expect(send).toBeDisabled();
  await composer.getByRole('textbox').fill('あ'.repeat(200));
  await expect(send).toBeEnabled();

  // Held first, so that the disabled button can be seen while the request is under way; the
  // failure follows on release.
  await platform.next({ operation: 'CreateArtistThreadComment', hold: true, status: 500 });
  await send.click();
  await expect(send).toBeDisabled();
  await platform.release();
  await expect(send).toBeEnabled();
  await expect(composer.getByText('200/200')).toBeVisible();
});

test('a new comment is in view, however far the fan has read and however little room the keyboard leaves', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 430 });
  await signIn(page, 'rich');
  for (const path of ['/posts/post-images', '/missions/mission-quiz', '/i-owners/comments']) {
    await page.goto(path);
    if (path.startsWith('/missions')) await page.getByRole('button', { name: 'コメントを送る' }).click();
    // The first comment is written from where the page opens, the second after scrolling to the
    // last article.
    for (const text of ['上から書きました', '下から書きました']) {
      await getComposer(page).getByRole('textbox').fill(text);
      await getComposer(page).getByRole('button', { name: '送信' }).click();
      await expect(page.getByRole('article').filter({ hasText: text })).toBeInViewport({ ratio: 1 });
      await page.getByRole('article').last().scrollIntoViewIfNeeded();
    }
  }
});

test('the notification of an answer leads to the newest ones', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/notifications');
  await page.getByText('あおいさんがあなたのコメントに返信しました。').first().click();
  const answers = page.getByRole('region', { name: 'コメント' }).getByRole('article');
  await expect(answers.first()).toBeInViewport({ ratio: 1 });
  // Shows that the list is longer than the screen, so that seeing the first answer says something
  // about the position.
  await expect(answers.last()).not.toBeInViewport();
});
