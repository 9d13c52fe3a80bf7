/** Detects HEIC by the content, since many browsers don't know the type, and call these photos JPEGs. */
const isHeic = (photo: Buffer) => /^ftyp(he|mif1)/.test(photo.toString('latin1', 4, 12));

/** Converts a HEIC photo, which only Safari shows, to JPEG; undefined for other images. Rejects if the photo can't be read. */
export async function heicToJpeg(photo: Buffer) {
  if (!isHeic(photo)) return undefined;
  const { default: convert } = await import('heic-convert');
  return Buffer.from(await convert({ buffer: photo, format: 'JPEG' }));
}
