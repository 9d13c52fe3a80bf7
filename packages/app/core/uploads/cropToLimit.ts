import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { type CropBox, cropImageToJpeg } from './cropImage';

const { image: mostBytes } = EnvironmentConfig.upload.limit;

/** iPhones draw on no larger canvas. */
const mostPixels = 4096 * 4096;

/** The crop as large as it is, or as it may be sent. */
export async function cropToLimit(image: HTMLImageElement, box: CropBox) {
  for (let pixels = mostPixels; ; pixels /= 2) {
    const blob = await cropImageToJpeg(image, box, pixels);
    if (blob.size <= mostBytes) return blob;
  }
}
