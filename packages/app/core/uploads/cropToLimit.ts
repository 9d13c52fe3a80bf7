import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { type CropBox, cropImageToJpeg } from './cropImage';

const { image: maxBytes } = EnvironmentConfig.upload.limit;

/** iPhones support no larger canvas. */
const maxPixels = 4096 * 4096;

/** Crops an image, and halves its pixels until the file is small enough to be uploaded. */
export async function cropToLimit(image: HTMLImageElement, box: CropBox) {
  for (let pixels = maxPixels; ; pixels /= 2) {
    const blob = await cropImageToJpeg(image, box, pixels);
    if (blob.size <= maxBytes) return blob;
  }
}
