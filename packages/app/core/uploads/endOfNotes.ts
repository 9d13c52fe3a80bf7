/** Where the part of an iPhone's photo, or an AVIF, ends that has this place in it. Its index "iloc" tells of each. */
function endOfPart(bytes: Uint8Array, text: string, place: number) {
  let at = text.startsWith('ftyp', 4) ? text.indexOf('iloc') + 4 : 0;
  if (at < 4) return undefined;
  function read(size: number) {
    let value = 0;
    for (const end = at + size; at < end; at += 1) value = value * 256 + (bytes[at] ?? 0);
    return value;
  }

  const version = read(4) >> 24;
  const [sizes = 0, moreSizes = 0] = [read(1), read(1)];
  // Places without a size are in no photo, and a list of them could have no end.
  if (sizes === 0) return undefined;
  const idSize = version < 2 ? 2 : 4;
  for (let parts = read(idSize); parts > 0 && at < bytes.length; parts -= 1) {
    read(idSize);
    const isElsewhere = version > 0 && read(2) > 0;
    read(2);
    const base = read(moreSizes >> 4);
    for (let pieces = read(2); pieces > 0 && at < bytes.length; pieces -= 1) {
      if (version > 0) read(moreSizes & 15);
      const start = base + read(sizes >> 4);
      const end = start + read(sizes & 15);
      if (!isElsewhere && start <= place && place < end) return end;
    }
  }
  return undefined;
}

/**
 * Where the notes of a camera end that begin at `start`. What leads beyond, in a damaged file, leads into the picture.
 * `text` are the same bytes, a letter for each.
 */
export function endOfNotes(bytes: Uint8Array, text: string, start: number) {
  const [head] = /(ÿá|EXIF..)..(Exif\0\0)?$/s.exec(text.slice(Math.max(0, start - 14), start)) ?? [];
  if (!head) return endOfPart(bytes, text, start) ?? bytes.length;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  const at = start - head.length;
  // A JPEG tells the length of the segment, a WebP that of what follows.
  return head.startsWith('ÿ') ? at + 2 + view.getUint16(at + 2) : at + 8 + view.getUint32(at + 4, true);
}
