/** Many browsers don't know the type of such photos, and their pickers then call them JPEGs. */
const isHeic = (photo: Buffer) => /^ftyp(he|mif1)/.test(photo.toString('latin1', 4, 12));

/** The photo as JPEG where it is one that only a single browser shows; else nothing. It rejects when the photo can't be read. */
export async function heicToJpeg(photo: Buffer) {
  if (!isHeic(photo)) return undefined;
  const { default: convert } = await import('heic-convert');
  return Buffer.from(await convert({ buffer: photo, format: 'JPEG' }));
}
