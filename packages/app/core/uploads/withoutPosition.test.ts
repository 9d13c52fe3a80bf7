/*
 * Builds small photos and films byte by byte, each with a function that takes a place, and sends
 * them through withoutPosition. A file made with `home` has to come back equal to the same file
 * made with `nowhere`, which shows both that the position is gone and that no other byte has
 * changed or moved. Further tests cover coded notes in a PNG, damaged or foreign files that must
 * stay as they are, and how much of a film is read.
 */
import { readFileSync } from 'node:fs';
import { crc32, deflateSync } from 'node:zlib';
import { expect, test, vi } from 'vitest';
import { withoutPosition } from './withoutPosition';

/**
 * Four bytes, the high one first. Buffer.from keeps the low eight bits of each number, so 300
 * becomes 00 00 01 2c.
 */
const long = (value: number) => Buffer.from([value >>> 24, value >>> 16, value >>> 8, value]);
/**
 * Texts go in as latin1, one byte for each letter. As UTF-8, '\xff' would become two bytes and
 * shift all that follows.
 */
const join = (...parts: (Uint8Array | string)[]) =>
  Buffer.concat(parts.map((part) => (typeof part === 'string' ? Buffer.from(part, 'latin1') : part)));

/** What a file says of the place: in a camera's notes, in an editor's, in a converter's, and in a phone's film. */
const home = {
  north: '4e',
  latitude: '00000023 00000027 00000c18',
  editor: '35,39.516N',
  converter: '35/1, 39/1, 3096/100',
  phone: '+35.6586-139.7454+040.1/',
};
/**
 * What has to be left of `home`, at the same lengths. Binary values become zero bytes; in texts
 * only the digits become "0", while signs, points and slashes stay.
 */
const nowhere: Place = {
  north: '00',
  latitude: '00000000 00000000 00000000',
  editor: '00,00.000N',
  converter: '00/0, 00/0, 0000/000',
  phone: '+00.0000-000.0000+000.0/',
};
type Place = typeof home;

/**
 * A camera's notes, number by number: the photo stands on its side, and was taken in the north, at a latitude. An editor may
 * have written them anew, with the first directory behind the others.
 */
function notes(order: 'II' | 'MM', { north, latitude }: Place, isEdited = false) {
  // Distances from the start of the block, in hex. The header takes 8 bytes and each directory 2 +
  // 2 * 12 + 4 = 30, so the positions are at 38 (0x26) and the latitude at 68 (0x44). Edited, the
  // positions come first, the latitude is at 38, and the first directory at 38 + 12 = 50 (0x32).
  const [first, position, values] = isEdited ? ['32', '08', '26'] : ['08', '26', '44'];
  const directory = `0002  0112 0003 00000001 0006 0000  8825 0004 00000001 000000${position}  00000000`;
  // The first value has two bytes and fits into its entry. The second has 3 * 4 = 12, so its entry
  // holds a distance instead. Both ways of storing a value are covered.
  const positions = `0002  0001 0002 00000002 ${north} 00 00 00  0002 0004 00000003 000000${values}  00000000`;
  const parts = isEdited ? [positions, latitude, directory] : [directory, positions, latitude];
  // Split into numbers, because the order "II" turns round the bytes of each number by itself, not
  // those of the whole block.
  const numbers = `002a 000000${first} ${parts.join(' ')}`.split(/ +/).map((number) => Buffer.from(number, 'hex'));
  return join(order, ...(order === 'II' ? numbers.map((number) => number.reverse()) : numbers));
}

/**
 * Has both kinds of quotes, blanks around the equals sign, other capitals, an empty value and an
 * element. The digits of ISO200 are no position and must survive.
 */
const editorNotes = ({ editor }: Place) =>
  `<a exif:GPSLatitude="${editor}" b:GpsLongitude = '${editor}' exif:GPSAltitude="" b:ISO200="1"><exif:GPSLatitude>${editor}</`;

/**
 * The length 0x58 is 88: 2 bytes for itself, 6 for "Exif\0\0" and 80 for the notes. The end of the
 * notes is worked out from it.
 */
const jpeg = (order: 'II' | 'MM', place: Place, isEdited?: boolean) =>
  join(
    '\xff\xd8\xff\xe1\0\x58Exif\0\0',
    notes(order, place, isEdited),
    '\xff\xe1\0\xff',
    editorNotes(place),
    '\xff\xda 1234 \xff\xd9',
  );

function chunk(type: string, ...content: (string | Uint8Array)[]) {
  // The length leaves out the four letters of the type, but the checksum covers them.
  const body = join(type, ...content);
  return join(long(body.length - 4), body, long(crc32(body)));
}

function png(place: Place) {
  const texts = [
    chunk('iTXt', `XML:com.adobe.xmp\0\0\0\0\0${editorNotes(place)}`),
    chunk('tEXt', `exif:GPSLatitude\0${place.converter}`),
    chunk('tEXt', `xmp:GPSLatitude\0${place.editor}`),
  ];
  return join('\x89PNG\r\n\x1a\n', chunk('IHDR', '1'), chunk('eXIf', notes('MM', place)), ...texts, chunk('IEND', ''));
}

/**
 * The notes follow their size directly, without "Exif\0\0", and 0x50 counts just their 80 bytes,
 * the low byte first.
 */
const webp = (place: Place) =>
  join('RIFF\xff\0\0\0WEBPVP8 \x04\0\0\0 123EXIF\x50\0\0\0', notes('II', place, true), 'XMP \xff\0\0\0', editorNotes(place));

const box = (type: string, ...content: (Uint8Array | string)[]) => {
  // The size counts its own four bytes too: a box without content is 8 long.
  const body = join(type, ...content);
  return join(long(body.length + 4), body);
};
/** Its size takes eight bytes. */
const largeBox = (type: string, content: Uint8Array) => join(long(1), type, long(0), long(content.length + 16), content);

const iPhonePhoto = readFileSync('packages/platform/testing/photo.heic');
const heic = (place: Place) => join(iPhonePhoto, box('free', 'Exif\0\0', notes('MM', place)));

/**
 * This position must remain, as a film's "mdat" isn't read. Behind a JPEG, which is read whole,
 * only the first 18 bytes are used: 8 of header and "not read: ".
 */
const shot = box('mdat', 'not read: +11.1111+111.1111/');
/** Beside the position there is a name that looks a bit like one. */
const moov = ({ phone }: Place) => box('moov', box('udta', '\xa9xyz', phone, ' 1B4E28BA-2FA1-4122-8123-123456789012'));
const convertedMoov = ({ latitude }: Place) =>
  box('moov', box('loci', '\0\0\0\0\x15\xc7Tokyo\0\0', Buffer.from(latitude.replaceAll(' ', ''), 'hex'), 'earth\0\0'));

const files: Record<string, (place: Place) => ReturnType<typeof join>> = {
  'a JPEG, the low byte first': (place) => jpeg('II', place),
  'a JPEG, the high byte first': (place) => jpeg('MM', place),
  'a JPEG with two pictures': (place) => join(jpeg('MM', place), jpeg('II', place)),
  'a JPEG with a film behind it': (place) => join(jpeg('II', place), box('ftyp', 'mp42'), shot.subarray(0, 18), moov(place)),
  'an edited JPEG, the low byte first': (place) => jpeg('II', place, true),
  'an edited JPEG, the high byte first': (place) => jpeg('MM', place, true),
  'a PNG': png,
  'a HEIC': heic,
  'a WebP that is called a JPEG': webp,
  'an AVIF that is called a JPEG': (place) =>
    join(box('ftyp', 'avif'), box('mdat', 'Exif\0\0', notes('MM', place), editorNotes(place))),
  'an MP4, described first': (place) => join(box('ftyp', 'isom'), moov(place), shot),
  'a MOV, described last': (place) => join(box('ftyp', 'qt  '), box('wide'), shot, moov(place)),
  'a MOV of the old kind': (place) => join(shot, moov(place)),
  'a film with long sizes': (place) => join(box('ftyp', 'isom'), largeBox('mdat', shot), largeBox('moov', moov(place))),
  'a film whose last box is open': (place) => join(box('ftyp', 'isom'), shot, long(0), moov(place).subarray(4)),
  'an edited film': (place) => join(box('ftyp', 'isom'), moov(place), shot, box('uuid', editorNotes(place))),
  'a converted film': (place) => join(box('ftyp', 'isom'), convertedMoov(place), shot),
};

const bytesOf = async (file: Blob) => Buffer.from(await file.arrayBuffer()).toString('latin1');

test.each(Object.entries(files))('%s loses its position and nothing else', async (_, make) => {
  const sent = await withoutPosition(new File([make(home)], 'photo.jpeg', { type: 'jpeg' }));
  expect(await bytesOf(sent)).toBe(make(nowhere).toString('latin1'));
  expect(sent.type).toBe('jpeg');
});

test('of a PNG, notes that are compressed or in other digits become blanks', async () => {
  // Neither may change: the first is of another kind, and the second has the telling words behind
  // a different name.
  const keeps = [
    chunk('zTXt', 'Raw profile type icc\0\0', deflateSync('colours')),
    chunk('tEXt', 'Author\0Raw profile type exif'),
  ];
  const coded = [
    ['zTXt', 'Raw profile type xmp\0', '\0', deflateSync(editorNotes(home))],
    ['tEXt', 'Raw profile type exif\0', notes('II', home).toString('hex')],
    ['iTXt', 'XML:com.adobe.xmp\0', '\x01\0\0\0', deflateSync(editorNotes(home))],
  ] as const;
  const file = (chunks: Buffer[]) => join('\x89PNG\r\n\x1a\n', chunk('IHDR', '1'), ...keeps, ...chunks, chunk('IEND', ''));
  const sent = await withoutPosition(new Blob([file(coded.map(([type, ...content]) => chunk(type, ...content)))]));
  // The name stays, and blanks fill the rest up to the same length, so the flag or method byte in
  // front of compressed data is blanked as well.
  const blank = coded.map(([, name, ...content]) => chunk('tEXt', name, ' '.repeat(join(...content).length)));
  expect(await bytesOf(sent)).toBe(file(blank).toString('latin1'));
});

/** Looks like a list of sixty positions. */
const picture = `\0\x3c${'\0\x02\0\x01\0\0\0\x04play'.repeat(60)}`;

/** A file whose notes have one wrong number. */
function misled(file: Buffer, at: number, number: number) {
  file.writeUInt32BE(number, file.indexOf('MM\0*') + at);
  return file;
}

/** Notes of which one number is wrong. */
function damaged(at: number, number: number) {
  const block = notes('II', nowhere);
  block.writeUInt32LE(number, at);
  return join('\xff\xd8', block, 'the picture itself');
}

// In the unedited notes, byte 30 holds the distance of the positions, 56 the count of the
// latitude's numbers and 60 the distance of the latitude. The damaged notes are made with
// `nowhere`: whatever can still be found is zero already, so any difference means that something
// else was overwritten.
test.each([
  ['nothing', ''],
  ['a song', 'ID3 +35.6586+139.7454/'],
  ['a JPEG that ends amid its notes', jpeg('II', home).subarray(0, 40)],
  ['a JPEG whose notes lead out of it', damaged(30, 0xfffffff0)],
  ['a JPEG whose notes lead back to themselves', damaged(30, 8)],
  ['a JPEG with a value longer than the file', damaged(56, 0xffffff)],
  ['a JPEG whose positions are said to be at 0', misled(join('\xff\xd8', notes('MM', nowhere), 'pict', picture), 30, 0)],
  ['a JPEG with too many positions', misled(join('\xff\xd8', notes('MM', nowhere), picture), 30, 80)],
  ['a JPEG whose notes lead into its picture', misled(jpeg('MM', nowhere), 60, 100)],
  ['a PNG that ends amid a chunk', png(nowhere).subarray(0, 60)],
  ['a film that ends amid a size', join(box('ftyp', 'isom'), long(1), 'moov', long(0))],
  ['a film with a size that leads nowhere', join(box('ftyp', 'isom'), long(3), 'moov', '+35.6586+139.7454/')],
])('%s goes up as it is', async (_, content) => {
  expect(await bytesOf(await withoutPosition(new Blob([join(content)])))).toBe(join(content).toString('latin1'));
});

test('of a film only what describes it is read', async () => {
  const film = new Blob([box('ftyp', 'isom'), box('mdat', Buffer.alloc(100_000)), moov(home)]);
  const read = vi.spyOn(Blob.prototype, 'arrayBuffer');
  await withoutPosition(film);
  // The contexts are the slices that were read. The largest must be the "moov" box, far below the
  // 100,000 bytes of "mdat".
  expect(Math.max(...(read.mock.contexts as Blob[]).map(({ size }) => size))).toBe(moov(home).length);
  read.mockRestore();
});
