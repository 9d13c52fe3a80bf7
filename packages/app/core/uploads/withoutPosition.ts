import { letters, wipePosition } from './wipePosition';

function checksum(bytes: Uint8Array) {
  let sum = -1;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit += 1) sum = (sum >>> 1) ^ (sum & 1 && 0xedb88320);
  }
  return ~sum >>> 0;
}

/** The notes of camera and editor as converters write them, in other digits or compressed. */
const codedNotes = /^[tzi][ET]Xt(Raw profile type (exif|app1|xmp)\0|XML:com\.adobe\.xmp\0(?=\x01))/i;

/** What a chunk of text says can't be read here, so blanks take its place. */
function wipeCodedNotes(chunk: Uint8Array) {
  const [start] = codedNotes.exec(letters.decode(chunk.subarray(0, 50))) ?? [];
  if (!start) return false;
  chunk.set(new TextEncoder().encode('tEXt'));
  chunk.fill(0x20, start.length);
  return true;
}

/** A PNG consists of chunks, and browsers refuse one whose checksum is wrong. */
function wipePng(bytes: Uint8Array) {
  const view = new DataView(bytes.buffer);
  let found = false;
  for (let [at, end] = [8, 0]; at + 12 <= bytes.length; at = end + 4) {
    end = at + 8 + view.getUint32(at);
    const chunk = bytes.subarray(at + 4, end);
    if (end + 4 > bytes.length || !(wipeCodedNotes(chunk) || wipePosition(chunk))) continue;
    view.setUint32(end, checksum(chunk));
    found = true;
  }
  return found;
}

async function wipePart(file: Blob, start = 0, end = file.size, wipe = wipePosition) {
  const bytes = new Uint8Array(await file.slice(start, end).arrayBuffer());
  return wipe(bytes) ? new Blob([file.slice(0, start), bytes, file.slice(end)], { type: file.type }) : file;
}

/** A film is too large to be read whole, so only the outermost boxes that describe it are: "moov", and an editor's "uuid". */
async function wipeFilm(film: Blob) {
  let wiped = film;
  for (let [at, end] = [0, 0]; at + 16 <= film.size; at = end) {
    const head = new DataView(await film.slice(at, at + 16).arrayBuffer());
    const size = head.getUint32(0);
    // 0 stands for "up to the end", 1 for a size that needs eight bytes.
    end = size === 0 ? film.size : at + (size === 1 ? Number(head.getBigUint64(8)) : size);
    if (end < at + 8) break;
    if (/^.{4}(moov|uuid)/s.test(letters.decode(head))) wiped = await wipePart(wiped, at, end);
  }
  return wiped;
}

/**
 * The photo or film without the position that phones write into it, which would tell everybody where an artist lives. Zeros
 * take its place: most kinds of files find their parts by distance, so nothing can be cut out.
 */
export async function withoutPosition(file: Blob): Promise<Blob> {
  // The type of a picked file is only what somebody called it.
  const start = letters.decode(await file.slice(0, 12).arrayBuffer());
  if (/^(ÿØ|RIFF.{4}WEBP|.{4}ftyp(he|mif|msf|avi))/s.test(start)) return wipePart(file);
  if (start.startsWith('PNG', 1)) return wipePart(file, 0, file.size, wipePng);
  return /^.{4}(ftyp|moov|mdat|wide|free|skip)/s.test(start) ? wipeFilm(file) : file;
}
