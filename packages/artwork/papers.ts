/*
 * Makes the PDF files for the repository: a magazine, a letter and a damaged one. The pages are
 * HTML strings in which a full-page picture is only named. For each document the picture names are
 * replaced by screenshots, then the browser prints the whole. The magazine afterwards gets one
 * more page, written by hand as PDF objects behind the finished bytes.
 */
import { mark } from './brand.ts';
import { grounds, motifs } from './motifs.ts';
import { files } from './scenes.ts';
import { looks, portrait } from './singer.ts';
import { backdrop, constellation, moods, sparkle } from './sky.ts';
import { blank, inStudio, keep, wrap } from './studio.ts';

/**
 * In CSS pixels. A pixel is 0.75 points, so the pages measure 360 by 510 points, and the page
 * added by hand has those numbers written out: change both together.
 */
const [width, height] = [480, 680];

/**
 * Pictures are positioned absolutely, so text that shall lie over one needs the class on. The last
 * section doesn't break, which avoids an empty page at the end.
 */
const style = `@page{size:${width}px ${height}px;margin:0}*{box-sizing:border-box;margin:0}body{font-family:"Noto Serif CJK JP";color:#1d2743}
section{width:${width}px;height:${height}px;position:relative;overflow:hidden;break-after:page;background:#fbf8f1;padding:52px 44px}section:last-child{break-after:auto}
svg,img{position:absolute;left:0;top:0;width:100%}h1{font-size:27px;line-height:1.5;margin:8px 0 18px}h2{font-size:10px;letter-spacing:5px;color:#a06a24;font-family:"Noto Sans CJK JP"}
p{font-family:"Noto Sans CJK JP";font-size:12.5px;line-height:2.05;margin-bottom:12px;text-align:justify}.dark{background:#1b2547;color:#eef3ff}.small{font-size:6.5px;line-height:1.7}.on{position:relative}
.q{color:#a06a24}footer{position:absolute;bottom:24px;left:0;right:0;text-align:center;font-size:9px;letter-spacing:3px;opacity:.6}.tall{writing-mode:vertical-rl;height:430px;margin:0 auto}`;

/** Full-page pictures, by the name under which a page shows them. */
const pictures = {
  cover: ['violet', `<g transform="translate(240 370) scale(1.25)">${portrait(looks.star, 3)}</g>`],
  record: ['midnight', `<g transform="translate(240 520) scale(.72)">${motifs.record(moods.midnight, 4)}</g>`],
  end: ['dawn', `${grounds.hills(width, height, moods.dawn)}${sparkle(240, 250, 46, '#ffe9b8')}`],
} satisfies Record<string, [keyof typeof moods, string]>;

/**
 * The src is a placeholder. It is later searched for in exactly this form, so the attribute
 * mustn't be written differently.
 */
const picture = (name: keyof typeof pictures) => `<img src="${name}">`;

const cover = `<section class="dark">${picture('cover')}
<div class="on" style="text-align:center"><h2 style="color:#f0c987">LIREL MAGAZINE</h2><h1 style="font-size:42px;margin:0">星の便り</h1><p style="text-align:center;letter-spacing:5px">第一号</p></div></section>`;

/**
 * The page numbers are typed in by hand. The added page goes between the fourth and the fifth
 * entry, which makes seven with the cover, the number the first text speaks of. A new page affects
 * all of this.
 */
const pages = [
  `<section><h2>LETTER</h2><h1>はじめましての、つづき</h1><p>この小さな冊子を開いてくれて、ありがとう。リレルです。</p><p>ステージの上では、いつも時間が足りません。言いそびれたこと、袖で笑ってしまったこと、帰り道の空の色。そういうものを集めて、七枚の紙に挟みました。</p><p>急いで読まなくても大丈夫です。お茶が冷めるまでのあいだ、どうぞごゆっくり。</p>${wrap(`<g transform="translate(360 590) scale(.8)">${mark('#1d2743', '#c98a3c')}</g>`, width, height)}<footer>2</footer></section>`,
  `<section class="dark">${picture('record')}<div class="on"><h2 style="color:#f0c987">LYRICS</h2><div class="tall"><h1 style="margin:0 0 0 22px">夜空のレコード</h1><p>針を落とすと　星の音がする<br>くるくる回る　遠い町の灯り</p><p>きみの知らない　朝のとなりで<br>わたしはまだ　夜をうたう</p><p>もう一周だけ　もう一周だけ<br>おやすみは　そのあとで</p></div></div><footer>3</footer></section>`,
  `<section><h2>INTERVIEW</h2><h1>三つの質問</h1><p><span class="q">本番の前に、かならずすることは？</span><br>深呼吸を三回。二回だと落ち着かなくて、四回だと眠くなります。</p><p><span class="q">好きな時間は？</span><br>リハーサルが終わって、照明さんが一つずつ灯りを消していく時間。</p><p><span class="q">宝物は？</span><br>最初のライブの半券。客席から見てみたくて、自分で買いました。</p><footer>4</footer></section>`,
  `<section><h2>STAR GUIDE</h2><h1>こと座の見つけかた</h1><div style="position:relative;height:230px;margin:0 -44px">${wrap(
    `<rect width="480" height="230" fill="#1b2547"/>${constellation(
      [
        [240, 50],
        [262, 82],
        [226, 92],
        [290, 160],
        [254, 172],
      ],
      '#ffe9b8',
      { size: 4, width: 1.5 },
    )}<text x="256" y="44" font-size="12" fill="#fff" font-family="Noto Sans CJK JP">ベガ</text>`,
    480,
    230,
  )}</div><p style="margin-top:16px">夏の夜、空のいちばん高いところに白く光る星がベガ。そのすぐ下の小さな平行四辺形が、竪琴の弦です。</p>
<p class="small">小さな文字のための欄：この段落は、指で広げて読むためにあります。ベガはおよそ〇等星です。光がここに届くまでに、およそ二十五年かかります。いま見ているのは、二十五年前の灯りです。文字の輪郭がなめらかに見えたら、この頁は役目を果たしました。</p><footer>5</footer></section>`,
  `<section class="dark">${picture('end')}<div class="on" style="text-align:center;padding-top:250px"><h1>また、次の号で。</h1><p style="text-align:center">星の便り　第一号　おわり</p></div></section>`,
];

const note = `<section><h2>A LETTER</h2><h1>あなたへ</h1><p>短い手紙です。</p><p>昨日の雨で、庭のいすが濡れていました。拭こうとして、やめました。空が映っていて、きれいだったから。</p><p>うまくいかない日は、水たまりを探してみてください。たいてい、空が落ちています。</p><p style="text-align:right;margin-top:30px">リレル</p>${wrap(`<g transform="translate(205 530) scale(.7)">${mark('#1d2743', '#c98a3c')}</g>`, width, height)}</section>`;

/** Text as the predefined Japanese encoding wants it: two bytes for each letter. */
const utf16 = (text: string) => `<${[...text].map((letter) => letter.charCodeAt(0).toString(16).padStart(4, '0')).join('')}>`;

/** Adds a page whose font isn't in the file: the reader has to bring the letters. */
function addForeignPage(pdf: Buffer, place: number) {
  // Latin-1 makes one character of each byte, so positions in the text are positions in the file.
  const source = pdf.toString('latin1');
  const trailer = source.slice(source.lastIndexOf('trailer'));
  // Size is one more than the highest object number and thus the first free one. Without a match
  // it becomes NaN and is caught by the check below.
  const size = Number(/\/Size (\d+)/.exec(trailer)?.[1]);
  const catalogue = /\/Root (\d+ 0 R)/.exec(trailer)?.[1] ?? '';
  const before = /startxref\s+(\d+)/.exec(trailer)?.[1];
  // Inner nodes of the page tree name a parent; the one without is the root.
  const tree = [...source.matchAll(/(\d+) 0 obj\s*<<\/Type \/Pages[\s\S]*?>>\s*endobj/g)].find(
    ([text]) => !text.includes('/Parent'),
  );
  const kids = [...(/\/Kids \[([^\]]*)\]/.exec(tree?.[0] ?? '')?.[1] ?? '').matchAll(/\d+ 0 R/g)].map(String);
  if (!tree || !size) throw new Error('The page tree has a form that we do not know.');
  // The root keeps its number, so the new version replaces the old one. With a size of 40 the new
  // objects get 40 to 43, and the new size is 44.
  const [root, page, font, letters, content] = [Number(tree[1]), size, size + 1, size + 2, size + 3];
  kids.splice(place, 0, `${page} 0 R`);
  // Font size, height above the lower edge and text, in pixels as in the style. The factor 0.75
  // comes later: 25 and 560 become 18.75 and 420 points.
  const lines: [number, number, string][] = [
    [25, 560, 'よその文字で'],
    [13, 500, 'この頁の文字は、冊子の中には入っていません。'],
    [13, 472, 'お使いの端末が、持っている文字で書いてくれます。'],
    [13, 430, '明朝かもしれないし、丸い文字かもしれない。'],
    [13, 402, 'だからこの頁だけは、人によって違って見えます。'],
    [13, 360, '同じ歌が、聴く人ごとに違って聴こえるように。'],
  ];
  // The two colours are the paper and ink of the style, as fractions of 255. The left edge of 33
  // points is the sections' padding of 44 pixels. Letters are written as hex digits, so the length
  // in characters is also the length in bytes.
  const text = `0.984 0.973 0.945 rg 0 0 360 510 re f 0.114 0.153 0.263 rg BT ${lines.map(([points, y, line]) => `/F1 ${points * 0.75} Tf 1 0 0 1 33 ${y * 0.75} Tm ${utf16(line)} Tj`).join(' ')} ET`;
  const objects: [number, string][] = [
    [root, `<</Type /Pages /Count ${kids.length} /Kids [${kids.join(' ')}]>>`],
    [
      page,
      `<</Type /Page /Parent ${root} 0 R /MediaBox [0 0 360 510] /Resources <</Font <</F1 ${font} 0 R>>>> /Contents ${content} 0 R>>`,
    ],
    [
      font,
      `<</Type /Font /Subtype /Type0 /BaseFont /HeiseiMin-W3-UniJIS-UTF16-H /Encoding /UniJIS-UTF16-H /DescendantFonts [${letters} 0 R]>>`,
    ],
    [
      letters,
      `<</Type /Font /Subtype /CIDFontType0 /BaseFont /HeiseiMin-W3 /CIDSystemInfo <</Registry (Adobe) /Ordering (Japan1) /Supplement 6>> /DW 1000 /FontDescriptor <</Type /FontDescriptor /FontName /HeiseiMin-W3 /Flags 6 /FontBBox [-123 -257 1001 910] /ItalicAngle 0 /Ascent 709 /Descent -241 /CapHeight 709 /StemV 69>>>>`,
    ],
    [content, `<</Length ${text.length}>>\nstream\n${text}\nendstream`],
  ];
  // The line break separates the first new object from the end mark of the old file and counts in
  // the positions.
  let added = '\n';
  let table = 'xref\n';
  // The position has to be noted before the object is appended. An entry must be exactly 20 bytes
  // long, hence the padding and the space before the line break. Each object gets its own section
  // because the root's number doesn't adjoin the others.
  for (const [number, body] of objects) {
    table += `${number} 1\n${String(pdf.length + added.length).padStart(10, '0')} 00000 n \n`;
    added += `${number} 0 obj\n${body}\nendobj\n`;
  }
  const start = pdf.length + added.length;
  // The old bytes stay untouched, so their positions remain valid. Prev leads readers to the old
  // table for all objects that weren't written anew.
  return Buffer.concat([
    pdf,
    Buffer.from(
      `${added}${table}trailer\n<</Size ${size + 4} /Root ${catalogue} /Prev ${before}>>\nstartxref\n${start}\n%%EOF\n`,
      'latin1',
    ),
  ]);
}

export async function papers() {
  await inStudio(['magazine', 'letter'], async (page, name) => {
    let content = name === 'magazine' ? cover + pages.join('') : note;
    for (const [title, [mood, svg]] of Object.entries(pictures)) {
      // The letter names no picture, so it passes through the loop without a screenshot.
      if (!content.includes(`src="${title}"`)) continue;
      await page.setViewportSize({ width: width * 1.25, height: height * 1.25 });
      await page.setContent(
        blank(wrap(`${backdrop(width, height, moods[mood], 12, { lights: 110 })}${svg}`, width, height, 1.25)),
      );
      const jpeg = await page.screenshot({ type: 'jpeg', quality: 50 });
      content = content.replace(`src="${title}"`, `src="data:image/jpeg;base64,${jpeg.toString('base64')}"`);
    }
    // The same browser page served for the screenshots, so the document is loaded only after the
    // last of them.
    await page.setContent(`<style>${style}</style>${content}`);
    const pdf = await page.pdf({ preferCSSPageSize: true, printBackground: true, tagged: false });
    await keep(`${files}/media/${name}.pdf`, name === 'magazine' ? addForeignPage(pdf, 5) : pdf);
  });
  // Begins and ends like a PDF but has no objects and no table between, so there is no page to
  // show.
  await keep(`${files}/media/damaged.pdf`, `%PDF-1.4\n${'星'.repeat(900)}\n%%EOF\n`);
}
