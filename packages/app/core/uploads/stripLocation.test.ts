/*
 * Builds photos and videos in memory and checks what `stripLocation` makes of them. A sample is a
 * function of a place: made with `home` and stripped, it must equal the same sample made with
 * `nowhere`, so the position is gone and no other byte has changed. Damaged or unrelated data must
 * come back unaltered.
 */
import { readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { stripLocation } from './stripLocation';

const long = (value: number) => Buffer.from([value >>> 24, value >>> 16, value >>> 8, value]);
const join = (...parts: (Uint8Array | string)[]) =>
  Buffer.concat(parts.map((part) => (typeof part === 'string' ? Buffer.from(part, 'latin1') : part)));

/** The position in a file: in a camera's Exif data, in an editor's XMP data, and in a phone's video. */
const home = {
  north: '4e',
  latitude: '00000023 00000001 00000027 00000001 00000c18 00000064',
  editor: '35,39.516N',
  phone: '+35.6586-139.7454+040.1/',
};
/**
 * Each value is as long as in `home`, since zeros are written in place. The latitude there is
 * 35/1, 39/1 and 3096/100: 30.96 seconds are the 0.516 minutes of the editor's text.
 */
const nowhere: Place = {
  north: '00',
  latitude: '00000000 00000000 00000000 00000000 00000000 00000000',
  editor: '00,00.000N',
  phone: '+00.0000-000.0000+000.0/',
};
type Place = typeof home;

/**
 * Exif data, number by number: the photo is rotated, and was taken in the north, at a latitude. An editor may have rewritten it,
 * with the first directory behind the others.
 */
function exifData(order: 'II' | 'MM', { north, latitude }: Place, isEdited = false) {
  // Offsets count from the byte order mark. The header has 8 bytes, a directory 2 + 2 × 12 + 4 =
  // 30, the latitude 24. That gives 8, 38 (0x26) and 68 (0x44), or 62 (0x3e) behind the latitude.
  const [first, position, values] = isEdited ? ['3e', '08', '26'] : ['08', '26', '44'];
  const directory = `0002  0112 0003 00000001 0006 0000  8825 0004 00000001 000000${position}  00000000`;
  const positions = `0002  0001 0002 00000002 ${north} 00 00 00  0002 0005 00000003 000000${values}  00000000`;
  const parts = isEdited ? [positions, latitude, directory] : [directory, positions, latitude];
  const numbers = `002a 000000${first} ${parts.join(' ')}`.split(/ +/).map((number) => Buffer.from(number, 'hex'));
  return join(order, ...(order === 'II' ? numbers.map((number) => number.reverse()) : numbers));
}

/**
 * `ISO200` must keep its digits, and the empty altitude has none to lose.
 */
const xmpData = ({ editor }: Place) =>
  `<a exif:GPSLatitude="${editor}" b:GpsLongitude = '${editor}' exif:GPSAltitude="" b:ISO200="1"><exif:GPSLatitude>${editor}</`;

const jpeg = (order: 'II' | 'MM', place: Place, isEdited?: boolean) =>
  join(
    '\xff\xd8\xff\xe1\0\x70Exif\0\0',
    exifData(order, place, isEdited),
    '\xff\xe1\0\xff',
    xmpData(place),
    '\xff\xda 1234 \xff\xd9',
  );

const box = (type: string, ...content: (Uint8Array | string)[]) => {
  const body = join(type, ...content);
  // A box's size counts its own four bytes too.
  return join(long(body.length + 4), body);
};
/** Its size takes eight bytes. */
const largeBox = (type: string, content: Uint8Array) => join(long(1), type, long(0), long(content.length + 16), content);

/**
 * The path counts from the working directory. The photo must hold no position of its own, or the
 * comparison with `nowhere` would fail.
 */
const iPhonePhoto = readFileSync('packages/platform/testing/photo.heic');
const heic = (place: Place) => join(iPhonePhoto, box('free', 'Exif\0\0', exifData('MM', place)));

/**
 * Of a film only `moov` is wiped, so this text has to survive. Behind a JPEG, which is wiped to
 * its end, `subarray(0, 18)` leaves it out.
 */
const shot = box('mdat', 'not read: +11.1111+111.1111/');
/** Beside the position there is a name that looks a bit like one. */
const moov = ({ phone }: Place) => box('moov', box('udta', '\xa9xyz', phone, ' 1B4E28BA-2FA1-4122-8123-123456789012'));

const files: Record<string, (place: Place) => ReturnType<typeof join>> = {
  'a JPEG, the low byte first': (place) => jpeg('II', place),
  'a JPEG, the high byte first': (place) => jpeg('MM', place),
  'a JPEG with two pictures': (place) => join(jpeg('MM', place), jpeg('II', place)),
  'a JPEG with a film behind it': (place) => join(jpeg('II', place), box('ftyp', 'mp42'), shot.subarray(0, 18), moov(place)),
  'an edited JPEG, the low byte first': (place) => jpeg('II', place, true),
  'an edited JPEG, the high byte first': (place) => jpeg('MM', place, true),
  'a HEIC': heic,
  'an MP4, described first': (place) => join(box('ftyp', 'isom'), moov(place), shot),
  'a MOV, described last': (place) => join(box('ftyp', 'qt  '), box('wide'), shot, moov(place)),
  'a film with long sizes': (place) => join(box('ftyp', 'isom'), largeBox('mdat', shot), largeBox('moov', moov(place))),
};

const bytesOf = async (file: Blob) => Buffer.from(await file.arrayBuffer()).toString('latin1');

test.each(Object.entries(files))('%s loses its position and nothing else', async (_, make) => {
  const sent = await stripLocation(new File([make(home)], 'photo.jpeg', { type: 'jpeg' }));
  expect(await bytesOf(sent)).toBe(make(nowhere).toString('latin1'));
  expect(sent.type).toBe('jpeg');
});

/** An image that looks like a list of sixty positions, and Exif data that points there. */
function misled(before: string, offset: number) {
  const block = exifData('MM', nowhere);
  // Byte 30 holds the offset of the positions: 8 for the header, 2 for the count, 12 for the first
  // entry, 8 into the second.
  block.writeUInt32BE(offset, 30);
  return join('\xff\xd8Exif\0\0', block, before, `\0\x3c${'\0\x02\0\x01\0\0\0\x04play'.repeat(60)}`);
}

// A directory at 0 takes the letters `MM` for its count: 19789, more than `maxEntries`. `pict`
// moves the list's entries to 92 + 4 + 2 = 98, which is 2 + 8 × 12, just where such a directory
// would look for them.
test.each([
  ['nothing', ''],
  ['a song', 'ID3 +35.6586+139.7454/'],
  ['a JPEG that ends amid its Exif data', jpeg('II', home).subarray(0, 40)],
  ['a JPEG whose positions are said to be at 0', misled('pict', 0)],
  ['a JPEG with too many positions', misled('', 104)],
  ['a film that ends amid a size', join(box('ftyp', 'isom'), long(1), 'moov', long(0))],
  ['a film with a size that leads nowhere', join(box('ftyp', 'isom'), long(3), 'moov', '+35.6586+139.7454/')],
])('%s goes up as it is', async (_, content) => {
  expect(await bytesOf(await stripLocation(new Blob([join(content)])))).toBe(join(content).toString('latin1'));
});

test('of a film only what describes it is read', async () => {
  const film = new Blob([box('ftyp', 'isom'), box('mdat', Buffer.alloc(100_000)), moov(home)]);
  const read = vi.spyOn(Blob.prototype, 'arrayBuffer');
  await stripLocation(film);
  // The contexts are the blobs that were read. The `mdat` box has 100,008 bytes, so reading it
  // would show here.
  expect(Math.max(...(read.mock.contexts as Blob[]).map(({ size }) => size))).toBe(moov(home).length);
  read.mockRestore();
});
