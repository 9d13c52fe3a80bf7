import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { type CropBox, cropImageToJpeg } from './cropImage';

const { image: mostBytes } = EnvironmentConfig.upload.limit;

/** iPhones support no larger canvas. */
const mostPixels = 4096 * 4096;

/** Crops an image, and halves its pixels until the file is small enough to be uploaded. */
export async function cropToLimit(image: HTMLImageElement, box: CropBox) {
  for (let pixels = mostPixels; ; pixels /= 2) {
    const blob = await cropImageToJpeg(image, box, pixels);
    if (blob.size <= mostBytes) return blob;
  }
}
