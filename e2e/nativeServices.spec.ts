/*
 * Presses the buttons of a gallery page on a simulated Android phone and checks what the app
 * passes to the phone's plugins. simulatePhone comes before the first page, gives each plugin a
 * fixed answer and records the calls.
 */
import { simulatePhone } from './phone.ts';
import { expect, test } from './test.ts';

test.use({ manifest: 'sources' });

test("the phone's own sheets and pages open", async ({ page }) => {
  const photo = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
  const phone = await simulatePhone(page, 'android', {
    'Share.share': { activityType: '' },
    'NativeSettings.open': { status: true },
    'PrivacyScreen.enable': null,
    'Camera.getPhoto': { dataUrl: `data:image/png;base64,${photo}`, format: 'png' },
  });
  await page.goto('/gallery.html?section=device');
  for (const name of ['share', 'openNativeSettings', 'openStorePage', 'enablePrivacyScreen']) {
    await page.getByRole('button', { name, exact: true }).click();
  }
  // A click doesn't wait for the plugin it sets off, so the recorded calls are polled instead of
  // read once.
  await expect.poll(() => phone.calls('PrivacyScreen.enable')).toHaveLength(1);
  await expect.poll(() => phone.calls('Share.share')).toMatchObject([{ title: 'Lirel' }]);
  await expect.poll(() => phone.calls('NativeSettings.open')).toMatchObject([{ optionAndroid: 'application_details' }]);
  // This application has no store id of its own; the page is found by its bundle.
  await expect
    .poll(() => phone.calls('AppLauncher.openUrl'))
    .toEqual([{ url: expect.stringMatching(/^market:\/\/details\?id=\w/) }]);

  await page.goto('/gallery.html?section=uploads');
  // The photo comes from the answer set for Camera.getPhoto above, and its arrival opens the
  // editing dialog.
  await page.getByRole('button', { name: '写真を選ぶ' }).click();
  await expect(page.getByRole('dialog', { name: '画像編集' })).toBeVisible();
});
