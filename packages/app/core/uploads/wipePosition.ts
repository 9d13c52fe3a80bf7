/** One letter for each byte, so that texts are found in any kind of file. */
export const letters = new TextDecoder('latin1');

/** The notes of a camera, in either order of bytes. A file has a block of them for each picture in it. */
const noteBlock = /II\*\0|MM\0\*/g;
/**
 * GPSLatitude="35,39.516N" or <GPSLatitude>, as editors note it, the same as a plain text of a PNG, and
 * "+35.6586+139.7454+040.123/" in phones' films.
 */
const positionText = /GPS\w*itude(\s*(=\s*["']|>)[^"'<]*|\0+[\d/., -]*)|[+-]\d{2,6}\.\d+[+-]\d{3,7}\.\d+([+-][\d.]+)?/gi;
/** What converters make of it: behind the name of the place come three numbers of four bytes. */
const positionBox = /loci\0{4}..[^\0]*\0.{13}/gs;

/** Bytes of a value, by the number of its type. */
const typeSizes = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];

/** More numbers a position doesn't have. */
const mostEntries = 32;

/** Where a block of notes has the values of the position. */
function positionInNotes(block: Uint8Array) {
  const view = new DataView(block.buffer, block.byteOffset, block.length);
  const isLittle = block[0] === 0x49;
  const short = (at: number) => view.getUint16(at, isLittle);
  const long = (at: number) => view.getUint32(at, isLittle);

  function entriesOf(directory: number, most = Infinity) {
    // The first eight bytes say where the first directory is; editors put theirs behind the others.
    const count = directory < 8 || directory + 2 > block.length ? 0 : short(directory);
    const entries = Array.from({ length: count > most ? 0 : count }, (_, place) => directory + 2 + place * 12);
    return entries.filter((entry) => entry + 12 <= block.length);
  }

  const values = entriesOf(block.length < 8 ? 0 : long(4))
    .filter((entry) => short(entry) === 0x8825)
    .flatMap((entry) => entriesOf(long(entry + 8), mostEntries))
    .map((entry) => {
      const size = (typeSizes[short(entry + 2)] ?? 0) * long(entry + 4);
      return { tag: short(entry), start: size > 4 ? long(entry + 8) : entry + 8, size };
    });
  return values.filter(({ tag, start, size }) => tag < mostEntries && start >= 8 && start + size <= block.length);
}

/**
 * Where the notes end that begin at `start`. What leads beyond, in a damaged file, leads into the picture. `text` are the same
 * bytes, a letter for each.
 */
function endOfNotes(bytes: Uint8Array, text: string, start: number) {
  const [head] = /(ÿá|EXIF..)..(Exif\0\0)?$/s.exec(text.slice(Math.max(0, start - 14), start)) ?? [];
  if (!head) return bytes.length;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  const at = start - head.length;
  // A JPEG tells the length of the segment, a WebP that of what follows.
  return head.startsWith('ÿ') ? at + 2 + view.getUint16(at + 2) : at + 8 + view.getUint32(at + 4, true);
}

/** Writes zeros over each position in the bytes. False when there was none. */
export function wipePosition(bytes: Uint8Array) {
  const text = letters.decode(bytes);
  let found = false;
  function wipe(start: number, size: number, zero = 0) {
    bytes.fill(zero, start, start + size);
    found = true;
  }

  for (const { index } of text.matchAll(noteBlock)) {
    const notes = bytes.subarray(index, endOfNotes(bytes, text, index));
    for (const { start, size } of positionInNotes(notes)) wipe(index + start, size);
  }
  for (const { index, 0: position } of text.matchAll(positionText)) {
    for (const { index: start, 0: digits } of position.matchAll(/\d+/g)) wipe(index + start, digits.length, 0x30);
  }
  for (const { index, 0: box } of text.matchAll(positionBox)) wipe(index + box.length - 12, 12);
  return found;
}
