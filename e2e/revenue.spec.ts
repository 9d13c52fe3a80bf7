/*
 * Takes an artist through the console: registering a bank account, asking for a transfer,
 * exporting the history, and editing the profile and the business details. Platform.next makes
 * single calls fail at a chosen point, with the request lost, the answer lost or an error
 * returned, and platform.count then shows how many calls were really made. Double clicks check
 * that impatience sends nothing twice. Each test builds on its own earlier steps, so their order
 * matters: amounts, counts and drafts carry over from one step to the next.
 */
import { readFile } from 'node:fs/promises';
import { closeMessage, closeNetworkError, expect, signIn, test } from './test.ts';

// A narrow window on a desktop: a birthday is typed.
test.use({ viewport: { width: 360, height: 740 }, isMobile: false, hasTouch: false });

test('a transfer is asked for once, the amounts follow, and the year’s file is saved', async ({ page, platform }) => {
  // Without a bank account the page opens with the reminder, which is the way into the form.
  await platform.records('Artist', 'artist-1', { bank: null });
  await signIn(page, 'artist');
  await page.goto('/console/revenue');
  const reminder = page.getByRole('dialog', { name: '銀行口座情報がまだ登録されていません' });
  await reminder.getByRole('link', { name: '銀行口座を登録する' }).click();
  const register = page.getByRole('button', { name: '登録する' });
  await page.getByLabel('銀行コード(4桁)').fill('0005');
  await page.getByLabel('支店コード(3桁)').fill('999');
  await page.getByLabel('口座番号(7桁)').fill('7654321');
  // One field is still empty, so the form can't be sent yet.
  await expect(register).toBeDisabled();
  await page.getByLabel('口座名義(カナ)').fill('ホシノ リラ');
  await register.click();
  await expect(page.getByText('この支店コードは存在しません。')).toBeVisible();
  // The focus goes to the field that was refused, so the artist can correct it straight away.
  await expect(page.getByLabel('支店コード(3桁)')).toBeFocused();
  await page.getByLabel('支店コード(3桁)').fill('001');
  await register.dblclick();
  await closeMessage(page, '口座情報を登録しました');
  // Of the number 7654321 only the last four digits are shown.
  await expect(page.getByText('001 ***4321')).toBeVisible();
  await page.getByRole('button', { name: '戻る' }).click();

  // The amount stands beside its label, so the parent element is taken to find both.
  const savings = page.getByText('現在の貯蓄額*').locator('..');
  await expect(savings).toContainText('51,200');
  await expect(reminder).toHaveCount(0);
  // Browsers that translate a page put an element of their own in each text's place.
  await savings.getByText('51,200').evaluate(({ firstChild }) => {
    // The text node that the page rendered is now out of the document, and a new element shows the
    // same text. The amount must still change to 3,000 later on, which would go unseen if only the
    // old node were updated.
    const translation = document.createElement('font');
    translation.textContent = firstChild?.textContent ?? '';
    firstChild?.replaceWith(translation);
  });
  await page.getByRole('button', { name: '振込申請を行う' }).click();
  // The button that opens the dialog has the same name, so the search is limited to the dialog.
  // The locator is resolved at each use and serves for every later opening too.
  const confirm = page.getByRole('dialog').getByRole('button', { name: '振込申請を行う' });
  await platform.next({ operation: 'OpenPayout', error: { userMessage: 'また後で' } });
  await confirm.click();
  // The focus stays on the button, for those who use a keyboard.
  await expect(confirm).toBeFocused();
  await closeMessage(page, 'また後で');
  // The answer is lost: the amounts follow all the same, and the next try asks for no second transfer.
  await platform.next({ operation: 'OpenPayout', drop: 'answer' });
  await confirm.dblclick();
  await closeNetworkError(page);
  await expect(savings).toContainText('3,000');
  // The first call was refused and the second lost its answer, so the double click has added one
  // call, not two.
  expect(await platform.count('OpenPayout')).toBe(2);
  // The transfer is already under way, so this try has to report success and leave the savings at
  // 3,000.
  await confirm.click();
  await closeMessage(page, '振り込み申請が完了しました');
  await expect(savings).toContainText('3,000');
  await expect(page.getByText('振込申請中の金額*').locator('..')).toContainText('47,700');
  // A transfer that never reached the server isn't taken for the one that is under way.
  await platform.next({ operation: 'OpenPayout', drop: 'request' });
  await page.getByRole('button', { name: '振込申請を行う' }).click();
  await confirm.click();
  await closeNetworkError(page);
  // The failed try leaves the dialog open, and it has to be closed before the tabs can be used.
  await page.getByRole('dialog').getByRole('button', { name: '閉じる' }).click();

  await page.getByRole('tab', { name: '収益履歴' }).click();
  const rows = page.getByRole('row');
  await expect(rows.nth(1)).toContainText('引き出し');
  // In a high window further rows are due at once, while the first ones are still those of the last visit.
  const computer = await page.context().newPage();
  await computer.setViewportSize({ width: 1280, height: 1100 });
  // The balance continues the savings above: 3,000 and the new 7,700 make 10,700.
  const income = {
    artistId: 'artist-1',
    type: 'deposit',
    amount: 7700,
    balance: 10_700,
    balanceInPayout: 0,
    createdAt: Date.now(),
  };
  await platform.records('Transaction', '999999999', income);
  // The second page belongs to the same browser context, so it shares the sign-in and the stored
  // data of the first visit. The new income has to come out on top of them.
  await computer.goto(page.url());
  await expect(computer.getByRole('row').nth(1)).toContainText('¥7,700');
  await computer.close();
  await rows.last().scrollIntoViewIfNeeded();
  // Index 30 is the 31st row, which is there only when scrolling to the last row has loaded more.
  await expect(rows.nth(30)).toBeAttached();
  await page.getByRole('button', { name: 'CSVエクスポート' }).click();
  const download = page.waitForEvent('download');
  await page.getByRole('menuitem').first().click();
  const file = await download;
  expect(file.suggestedFilename()).toMatch(/^revenue-\d{4}\.csv$/);
  // The file starts with a byte order mark, by which spreadsheet programs recognise UTF-8; without
  // it Japanese text may come out garbled. Lines end with CR and LF.
  expect(await readFile(await file.path(), 'utf8')).toMatch(/^\uFEFF日時,内容,金額,残高\r\n/);
});

test('what an artist types is saved as it stood, is kept while it is half done, and is removed at the logout', async ({
  page,
  platform,
}) => {
  // Triples the timeout for this long test.
  test.slow();
  await signIn(page, 'artist');
  await page.goto('/console/myProfile/edit');
  const name = page.getByLabel('アーティスト名');
  // Waits until the profile has been loaded once, so that there is something known to open the
  // form with later.
  await expect(name).toHaveValue('Lirel');
  await page.goto('/console/setting/account');
  // The form opens with what is known; the server's answer comes while the artist changes it.
  await platform.records('Artist', 'artist-1', { accountId: 'lirel_star' });
  await platform.next({ operation: 'ConsoleMyProfileEdit', hold: true });
  await page.getByRole('link', { name: 'プロフィール設定' }).click();
  await name.fill('Lirel Star');
  await page.getByRole('listitem').filter({ hasText: 'instagram' }).getByRole('button').click();
  await platform.release();
  // The artist hasn't touched this field, so it takes the value of the late answer, while the
  // changed name and links have to survive it.
  await expect(page.getByLabel('アカウントID')).toHaveValue('lirel_star');

  await page.getByRole('button', { name: '追加する' }).first().click();
  await page.getByRole('button', { name: 'Tiktok' }).click();
  const address = page.getByPlaceholder('URLを入力してください');
  // An address with this scheme would run as a script when followed, so it must be refused.
  await address.fill('javascript:alert(1)');
  await expect(page.getByText('SNSのURLは無効なuriです。')).toBeVisible();
  await address.fill('https://example.com/tiktok');
  await expect(page.getByRole('dialog').getByRole('button', { name: '追加する' })).toBeEnabled();
  // Enter adds the link and closes the dialog, but it must not send the profile form behind it;
  // the count of zero below checks that.
  await address.press('Enter');
  await expect(address).toBeHidden();
  expect(await platform.count('UpdateArtistSns')).toBe(0);

  // Another try goes on where the first one broke off.
  await platform.next({ operation: 'UpdateArtistTextLink', status: 500 });
  await page.getByRole('button', { name: '登録する' }).dblclick();
  await page.getByRole('alert').getByRole('button').click();
  await page.getByRole('button', { name: '登録する' }).dblclick();
  await closeMessage(page, 'プロフィールを登録しました');
  // Two tries were made, each with a double click. Only the step that failed with status 500 ran
  // twice; the steps that had succeeded before it were not repeated.
  for (const [operation, times] of Object.entries({
    UpdateArtistSns: 1,
    UpdateArtistProfileText: 1,
    UpdateArtistTextLink: 2,
    ArtistUpdateArtistProfile: 1,
  })) {
    expect(await platform.count(operation), operation).toBe(times);
  }
  // The server has them in another order.
  const links = page.getByRole('group', { name: 'SNSリンク' }).getByRole('listitem');
  // Exactly two links: the removed instagram one must not come back. They stay in the artist's
  // order here, and only the reload further down shows the server's.
  await expect(links).toHaveText([/youtube/, /tiktok/]);

  // The reason why an account ID wasn't saved stays while the profile is refetched.
  await platform.next({ operation: 'ConsoleMyProfileEdit', after: 'ArtistUpdateArtistProfile', hold: true });
  await page.getByLabel('アカウントID').fill('demo_rich');
  await page.getByRole('button', { name: '登録する' }).click();
  const refusal = page.getByText('このアカウントIDは既に使われています。');
  await expect(refusal).toBeVisible();
  // The name is changed while the refetch is held. When the field shows it, the fresh data has
  // surely arrived, and the refusal can be checked a second time.
  await platform.records('Artist', 'artist-1', { displayName: 'Lirel Sky' });
  await platform.release();
  await expect(name).toHaveValue('Lirel Sky');
  await expect(refusal).toBeVisible();
  await page.getByLabel('アカウントID').fill('lirel_sky');
  await page.getByRole('button', { name: '登録する' }).click();
  await closeMessage(page, 'プロフィールを登録しました');
  await page.reload();
  await expect(name).toHaveValue('Lirel Sky');
  await expect(links).toHaveText([/tiktok/, /youtube/]);
  // The pressed button disappears together with its link. The focus moves to the heading, so that
  // keyboard users don't lose their place.
  await links.first().getByRole('button').press('Enter');
  await expect(page.getByRole('heading', { name: 'SNSリンク' })).toBeFocused();

  await page.goto('/console/setting/business');
  await expect(page.getByText('星野りら')).toBeVisible();
  await page.getByLabel('姓', { exact: true }).fill('天野');
  await page.getByLabel('女性').check();
  // Typed key by key, because the field adds the slashes itself: 19990909 becomes 1999/09/09. The
  // postal code below likewise fills in the city.
  await page.getByLabel('誕生日').pressSequentially('19990909');
  await page.getByLabel('郵便番号').pressSequentially('1500041');
  await expect(page.getByLabel('市区町村', { exact: true })).toHaveValue('渋谷区');
  // Nothing has been sent yet, so what the fields show after the reload comes from the draft kept
  // on the device.
  await page.reload();
  await expect(page.getByLabel('姓', { exact: true })).toHaveValue('天野');
  await expect(page.getByLabel('誕生日')).toHaveValue('1999/09/09');
  await expect(page.getByLabel('郵便番号')).toHaveValue('1500041');

  // The names must match exactly, as 名 alone is also a part of several other labels.
  for (const [label, text] of Object.entries({
    名: '星',
    '姓(フリガナ)': 'アマノ',
    '名(フリガナ)': 'ホシ',
    電話番号: '0312345678',
    '都道府県(フリガナ)': 'トウキョウト',
    '市区町村(フリガナ)': 'シブヤク',
    番地: '1-2-3',
    '番地(フリガナ)': '1-2-3',
    '建物名・部屋番号': 'ベガ1',
    '建物名・部屋番号(フリガナ)': 'ベガ1',
  }))
    await page.getByLabel(label, { exact: true }).fill(text);
  // More than one label contains 町名, and the second such field takes the reading in kana.
  await page.getByLabel('町名').nth(1).fill('ジンナン');
  await page.getByRole('button', { name: '登録する' }).click();
  await closeMessage(page, 'ビジネス情報を登録しました');
  await expect(page.getByText('天野星')).toContainText('0312345678');
  // Once saved, the draft is gone and the form is empty again.
  await expect(page.getByLabel('姓', { exact: true })).toHaveValue('');

  // Leaves a new draft behind without sending it, so that the logout has something to remove.
  await page.getByLabel('姓', { exact: true }).fill('秘密');
  await page.getByRole('button', { name: '戻る' }).click();
  await page.goto('/setting');
  await page.getByRole('button', { name: 'ログアウト' }).click();
  await page.waitForURL(/\/top$/);
  // The welcome page comes first, then the device is cleared.
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).not.toContain('秘密');
  // One call for the registration above, none for the abandoned draft.
  expect(await platform.count('BusinessEdit')).toBe(1);
});
