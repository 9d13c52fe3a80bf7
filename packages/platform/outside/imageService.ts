/*
 * Fills an artist's template with the texts and the picture of a request, stores the result as an
 * SVG and answers with its address. The picture is either a photo in the request or a file of the
 * platform's storage, and both become data URLs first. The template's format sets the size of the
 * drawing, its purpose the colours and the picture's frame.
 */
import type { Call } from '../http/call.ts';
import { escapeHtml } from '../http/html.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { heicToJpeg } from '../storage/heic.ts';
import { storeGenerated } from '../storage/uploads.ts';
import { type ImageTemplate, imageTemplates } from '../world/imageTemplates.ts';

/**
 * Texts use `payload`; the picture uses one of the other two, and `image_encoded` wins if both are
 * given.
 */
interface GivenElement {
  payload?: string;
  image_encoded?: string;
  image_url?: string;
}

const mebibyte = 1024 * 1024;
/**
 * Counted after decoding. As Base64, 10 MiB are about 13.3 MiB, which leaves room for the other
 * elements within the limit of the request.
 */
const largestPhoto = 10 * mebibyte;
/** Photos come as Base64 text, which makes them a third longer. */
const largestRequest = 15 * mebibyte;

const asDataUrl = (type: string, content: Buffer) => `data:${type};base64,${content.toString('base64')}`;

/** A photo from the request as a data URL, in a format that every browser shows. */
async function readPhoto(encoded: string) {
  // Text of any other form or type leaves `type` empty and is refused below.
  const [, type = '', data = ''] = /^data:(image\/(?:png|jpeg|heic));base64,([\w+/=]+)$/.exec(encoded) ?? [];
  const photo = Buffer.from(data, 'base64');
  if (!type || photo.length > largestPhoto) return undefined;
  const jpeg = await heicToJpeg(photo);
  // Without a converted picture, the photo is passed on exactly as it came.
  return jpeg ? asDataUrl('image/jpeg', jpeg) : encoded;
}

/** One of the platform's own images as a data URL: an SVG that is used as an image can load no other file. */
async function readPicture(address: string, { request }: Call) {
  // Only the path counts: the host is replaced below by this very server, on the port at which the
  // request arrived. Text that is no absolute URL gives an empty path and so no picture.
  const { pathname } = URL.canParse(address) ? new URL(address) : { pathname: '' };
  if (!pathname.startsWith('/storage/')) return undefined;
  const answer = await fetch(`http://localhost:${request.socket.localPort}${pathname}`);
  if (!answer.ok) return undefined;
  return asDataUrl(answer.headers.get('content-type') ?? '', Buffer.from(await answer.arrayBuffer()));
}

const colours: Record<string, [string, string]> = {
  superrare: ['#f6c453', '#a3447f'],
  rare: ['#8fd3f4', '#3d5a9e'],
  common: ['#a8e0c9', '#3f7d74'],
};

const sizes = { card: [1080, 1700], banner: [1200, 900] } as const;

/** Renders the SVG: the image as background, the texts in lines at its bottom. */
function renderSvg({ format, purpose }: ImageTemplate, picture: string | undefined, texts: string[]) {
  const [width, height] = sizes[format];
  // The last part of the purpose, as in "…:rare", chooses the colours; anything unknown gets the
  // blue pair.
  const rarity = purpose.split(':').at(-1) ?? '';
  const [light, dark] = colours[rarity] ?? ['#459cff', '#1640a1'];
  const isBack = purpose.includes(':back:');
  const size = isBack ? width * 0.55 : width;
  // On a back the picture is a circle in the middle: on a card 1080 wide it measures 594 and
  // starts at x = 243, y = 340.
  const frame = isBack
    ? `x="${(width - size) / 2}" y="${height * 0.2}" width="${size}" height="${size}" clip-path="circle()"`
    : `width="${width}" height="${height}"`;
  // Lines are counted from the bottom: three texts on a card 1700 high lie at y = 1460, 1550 and
  // 1640. Texts of more than 16 characters are fitted to the width less 120.
  const lines = texts.map(
    (text, line) =>
      `<text x="${width / 2}" y="${height - 60 - (texts.length - 1 - line) * 90}" font-size="${line ? 48 : 64}" textLength="${
        text.length > 16 ? width - 120 : ''
      }" lengthAdjust="spacingAndGlyphs">${escapeHtml(text)}</text>`,
  );
  // SVG paints in document order, so the darkened foot covers the picture and keeps the white
  // texts legible.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
<defs><linearGradient id="ground" x2="0.6" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
<linearGradient id="foot" x2="0" y2="1"><stop offset="0.6" stop-opacity="0"/><stop offset="1" stop-opacity="0.75"/></linearGradient></defs>
<rect width="100%" height="100%" fill="url(#ground)"/>
${picture ? `<image href="${picture}" ${frame} preserveAspectRatio="xMidYMid slice"/>` : ''}
<rect width="100%" height="100%" fill="url(#foot)"/>
<rect x="12" y="12" width="${width - 24}" height="${height - 24}" fill="none" stroke="${light}" stroke-width="24"/>
<g fill="#fff" font-family="sans-serif" font-weight="bold" text-anchor="middle">${lines.join('')}</g></svg>`;
}

/** Stands in for the image service: renders an artist's template, "/image-service/banner-builder/ID/generate". */
export async function imageService(call: Call) {
  if (!(await applyIntercept(call, 'generateImage'))) return;
  const [, id] = /\/banner-builder\/([^/]+)\/generate$/.exec(call.path) ?? [];
  const template = imageTemplates.get(id);
  if (!template) return call.sendJson({ message: 'There is no such template.' }, 404);
  const { elements = {} } = JSON.parse((await call.body(largestRequest)).toString()) as {
    elements?: Record<string, GivenElement>;
  };
  const { image_encoded: photo, image_url: address } = elements.picture ?? {};
  // A photo that can't be read is refused below, but an address without a picture just leaves the
  // coloured ground.
  const picture = photo ? await readPhoto(photo).catch(() => undefined) : await readPicture(address ?? '', call);
  if (photo && !picture) return call.sendJson({ message: 'This photo cannot be read.' }, 400);
  // Missing elements drop out, so the first text present gets the large type.
  const texts = ['title', 'name', 'rarity'].flatMap((name) => elements[name]?.payload ?? []);
  const made = storeGenerated(template.artistId, 'image/svg+xml', renderSvg(template, picture, texts));
  call.sendJson({ id: template.id, image: { url: call.origin + made } });
}
