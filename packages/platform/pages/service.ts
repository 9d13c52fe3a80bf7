/*
 * Answers requests for the tenant's web pages with HTML. `pageService` takes the page's name from
 * the path and looks for a renderer first, then for fixed text; both give a title and a content
 * that go into the same frame. Renderers get the call, because they show its query parameters or a
 * token that these name.
 */
import type { Call } from '../http/call.ts';
import { escapeHtml, htmlPage } from '../http/html.ts';
import { serials } from '../world/items.ts';
import { nftTokens, tokenIdOf } from '../world/nftTokens.ts';

const company = '<p>Lirel Digital Collection 運営事務局（デモ）</p>';

/** The tenant's own web pages: title and content by name. */
const pages: Record<string, [title: string, content: string]> = {
  terms: [
    '利用規約',
    `<p>これはデモ環境の利用規約です。</p>
<h2>1. 会員登録</h2><p>ひとり1アカウントでご利用ください。</p>
<h2>2. デジタルアイテム</h2><p>購入したアイテムは、サービス内で閲覧・交換できます。</p>
<h2>3. 禁止事項</h2><p>ほかの会員の迷惑になる行為はおやめください。</p>`,
  ],
  privacy_policy: [
    'プライバシーポリシー',
    `<p>デモ環境に入力した情報は、このコンピューターの外に送信されません。</p>
<h2>取得する情報</h2><p>メールアドレス、表示名、サービスの利用履歴。</p>`,
  ],
  company: ['会社概要', company],
  specified_commercial_transaction: [
    '特定商取引法に基づく表記',
    `<dl><dt>販売事業者</dt><dd>Lirel Digital Collection 運営事務局（デモ）</dd>
<dt>販売価格</dt><dd>各商品のページに税込価格で表示します。</dd>
<dt>お支払い方法</dt><dd>クレジットカード、アプリ内課金</dd>
<dt>返品</dt><dd>デジタル商品の性質上、返品はお受けしていません。</dd></dl>`,
  ],
  funds_settlement: [
    '資金決済法に基づく表示',
    `<dl><dt>発行者</dt><dd>Lirel Digital Collection 運営事務局（デモ）</dd>
<dt>ポイントを使える場所</dt><dd>このサービスの中だけで使えます。</dd>
<dt>有効期限</dt><dd>ありません。</dd>
<dt>残高の確認</dt><dd>「ウォレット」に表示します。</dd></dl>`,
  ],
  help: [
    'ヘルプ',
    `<h2>ログインできないときは</h2><p>ログイン画面の「パスワードをお忘れの方」から再設定できます。</p>
<h2>ポイントとは</h2><p>ガチャやショップで使えます。</p>
<h2>交換とは</h2><p>持っているカードをほかのファンと交換できます。</p>`,
  ],
  contact: ['お問い合わせ', '<p>デモ環境では受け付けていません。</p>'],
  banks: [
    '銀行コード一覧',
    `<dl><dt>みずほ銀行</dt><dd>0001</dd><dt>三菱UFJ銀行</dt><dd>0005</dd>
<dt>三井住友銀行</dt><dd>0009</dd><dt>りそな銀行</dt><dd>0010</dd></dl>`,
  ],
  'bug-report': ['不具合の報告', '<p>デモ環境では受け付けていません。</p>'],
  chain: ['ブロックチェーン', '<p>デモ環境のチェーンは、このコンピューターの中だけにあります。</p>'],
  'wallet-link': [
    'ウォレットアプリ',
    '<p>スマートフォンでは、ここでウォレットアプリが開き、その中でアプリにログインします。</p>',
  ],
  'wallet-download': ['ウォレットの入手', '<p>デモ環境のウォレットは、アプリに組み込まれています。</p>'],
};

/** Stands in for the external report form: lists the fields that the application has filled in. */
function reportForm(call: Call) {
  // Other query parameters are left out; "entry." marks the form's fields.
  const fields = [...call.url.searchParams].filter(([name]) => name.startsWith('entry.'));
  // Names and values both come from the address, so both are escaped before they become HTML.
  const list = fields.map(([name, value]) => `<dt>${escapeHtml(name)}</dt><dd>${escapeHtml(value)}</dd>`).join('');
  return `<p>次の内容が入力されています。</p><dl>${list}</dl>`;
}

/** An NFT as a blockchain explorer shows it. */
function tokenPage(call: Call) {
  const token = nftTokens.get(call.url.searchParams.get('id'));
  // The token and its serial share an id: the token gives the chain and the owner, the serial
  // gives the token's number. If either is absent, the page says that there is no such token.
  const serial = serials.get(token?.id);
  if (!token || !serial) return '<p>このトークンはありません。</p>';
  // The keys are the labels shown on the page, in this order. Only the values are escaped below,
  // and a missing one becomes an empty cell.
  const facts = { トークンID: tokenIdOf(serial), チェーン: token.chain, 所有者: token.ownedByUserAddress };
  return `<dl>${Object.entries(facts)
    .map(([name, value]) => `<dt>${name}</dt><dd>${escapeHtml(value ?? '')}</dd>`)
    .join('')}</dl>`;
}

/** Pages that depend on the request. */
const dynamicPages: Record<string, [title: string, render: (call: Call) => string]> = {
  report: ['報告フォーム', reportForm],
  nft: ['NFT', tokenPage],
};

/** Serves the tenant's web pages, such as its terms, at "/pages/NAME". */
export function pageService(call: Call) {
  // "/pages/terms" splits into an empty string, "pages" and "terms", so the name is at index 2.
  // Anything after a further slash is ignored.
  const name = call.path.split('/')[2] ?? '';
  const [dynamicTitle, render] = dynamicPages[name] ?? [];
  // A renderer wins over fixed text of the same name. With neither, both variables stay undefined
  // and the 404 page follows.
  const [title, content] = render ? [dynamicTitle, render(call)] : (pages[name] ?? []);
  if (!title || !content) return call.sendHtml(htmlPage('404', '<h1>ページが見つかりません</h1>'), 404);
  // The content goes in as HTML, so a renderer has to escape whatever it takes from the request.
  return call.sendHtml(htmlPage(title, `<h1>${title}</h1>\n${content}`));
}
