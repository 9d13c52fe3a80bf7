/** One letter for each byte, so that texts are found in any kind of file. */
const letters = new TextDecoder('latin1');

/** The beginning of the Exif data, in either byte order. A file has such a block for each image in it. */
const exifStart = /Exif\0\0(II\*\0|MM\0\*)/g;
/** GPSLatitude="35,39.516N" or <GPSLatitude> in XMP data, and "+35.6586+139.7454+040.123/" in videos. */
const positionText = /GPS\w*itude\s*(=\s*["']|>)[^"'<]*|[+-]\d{2,6}\.\d+[+-]\d{3,7}\.\d+([+-][\d.]+)?/gi;

/** A position has no more entries than this. Where there are more, the data is damaged and points elsewhere. */
const maxEntries = 32;

/** Writes zeros over the position in a block of Exif data, with which `bytes` begin. */
function wipeExif(bytes: Uint8Array) {
  function read(at: number, size: number) {
    const number = [...bytes.subarray(at, at + size)];
    if (bytes[0] === 0x49) number.reverse();
    return number.reduce((sum, byte) => sum * 256 + byte, 0);
  }
  const entriesOf = (directory: number) => Array.from({ length: read(directory, 2) }, (_, index) => directory + 2 + index * 12);

  const position = entriesOf(read(4, 4)).find((entry) => read(entry, 2) === 0x8825);
  const entries = position ? entriesOf(read(position + 8, 4)) : [];
  if (entries.length > maxEntries) return;
  for (const entry of entries) {
    // Type 5 is a fraction, of eight bytes. A value of more than four bytes is stored elsewhere.
    const size = read(entry + 4, 4) * (read(entry + 2, 2) === 5 ? 8 : 1);
    const start = size > 4 ? read(entry + 8, 4) : entry + 8;
    bytes.fill(0, start, start + size);
  }
}

async function wipe(file: Blob, start = 0, end = file.size) {
  const bytes = new Uint8Array(await file.slice(start, end).arrayBuffer());
  const text = letters.decode(bytes);
  for (const { index } of text.matchAll(exifStart)) wipeExif(bytes.subarray(index + 6));
  for (const { index, 0: position } of text.matchAll(positionText)) {
    for (const { index: offset, 0: digits } of position.matchAll(/\d+/g)) {
      bytes.fill(0x30, index + offset, index + offset + digits.length);
    }
  }
  return new Blob([file.slice(0, start), bytes, file.slice(end)], { type: file.type });
}

/** A video is too large to be read whole, so only the box with its metadata is. */
async function wipeVideo(video: Blob) {
  for (let [at, end] = [0, 0]; at + 16 <= video.size; at = end) {
    const head = new DataView(await video.slice(at, at + 16).arrayBuffer());
    const size = head.getUint32(0);
    // 1 stands for a size that needs eight bytes.
    end = at + (size === 1 ? Number(head.getBigUint64(8)) : size);
    if (letters.decode(head).startsWith('moov', 4)) return wipe(video, at, end);
    if (end <= at) break;
  }
  return video;
}

/**
 * Removes the position that phones write into photos and videos, which would tell everybody where an artist lives. It is
 * overwritten with zeros: most formats find their parts by offset, so nothing can be cut out.
 */
export async function stripLocation(file: Blob): Promise<Blob> {
  // By the file's first bytes, since the type of a picked file only follows from its name.
  const start = letters.decode(await file.slice(0, 12).arrayBuffer());
  if (/^(ÿØ|.{4}ftyp(he|mif|msf))/s.test(start)) return wipe(file);
  return start.startsWith('ftyp', 4) ? wipeVideo(file) : file;
}
