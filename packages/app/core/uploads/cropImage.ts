/** The part of an image to keep. */
export interface CropBox {
  /** Of the image as it is shown. */
  unit: '%' | 'px';
  x: number;
  y: number;
  width: number;
  height: number;
  /** Width divided by height. */
  aspect?: number;
}

/** The largest box with a given aspect ratio, centred in an image. */
export function largestBox({ width, height }: { width: number; height: number }, aspect: number): CropBox {
  const isTall = width / aspect <= height;
  const box = {
    width: isTall ? 100 : ((height * aspect) / width) * 100,
    height: isTall ? (width / aspect / height) * 100 : 100,
  };
  return { unit: '%', x: (100 - box.width) / 2, y: (100 - box.height) / 2, ...box, aspect };
}

export function toPixelCrop(image: HTMLImageElement, box: CropBox): CropBox {
  if (box.unit === 'px') return { ...box };
  const [wide, high] = [image.width / 100, image.height / 100];
  return { ...box, unit: 'px', x: box.x * wide, width: box.width * wide, y: box.y * high, height: box.height * high };
}

/** If a crop wider than this many pixels comes out empty, the canvas was too large. */
const tooWide = 2355;

/** Crops an image to a box of pixels, as a JPEG. Throws the key of a text in "threadCreate". */
export async function cropImageToJpeg(image: HTMLImageElement, box: CropBox, maxPixels: number) {
  const [sx, sy] = [image.naturalWidth / image.width, image.naturalHeight / image.height];
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d');
  if (!context) throw 'Can not get context';

  const [width, height] = [box.width * sx, box.height * sy];
  const shrink = Math.min(1, Math.sqrt(maxPixels / (width * height)));
  canvas.width = width * shrink;
  canvas.height = height * shrink;
  // A JPEG can't be transparent: what an image leaves empty would become black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, box.x * sx, box.y * sy, width, height, 0, 0, canvas.width, canvas.height);

  // With quality 1 the photo would look the same, but be four times as large as the original, for each reader.
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.92));
  if (!blob) throw width > tooWide ? 'canvasSizeOver' : 'canvasIsEmpty';
  return blob;
}
