import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { type CropBox, cropImageToJpeg, mostPixels } from './cropImage';

const { image: mostBytes } = EnvironmentConfig.upload.limit;

/**
 * The crop as large as it may be sent. Every device keeps to the canvas of an iPhone: on a fine display a photo would
 * grow to nine times its pixels, which takes a cheap phone half a minute and shows nothing more.
 */
export async function cropToLimit(image: HTMLImageElement, box: CropBox) {
  for (let pixels = mostPixels; ; pixels /= 2) {
    const blob = await cropImageToJpeg(image, box, true, pixels);
    if (blob.size <= mostBytes) return blob;
  }
}
