import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { type CropBox, cropImageToJpeg, mostPixels } from './cropImage';

const { image: mostBytes } = EnvironmentConfig.upload.limit;

/** The crop as large as it may be sent: on a fine display it grows to several times the photo it comes from. */
export async function cropToLimit(image: HTMLImageElement, box: CropBox, isIOS: boolean) {
  let blob = await cropImageToJpeg(image, box, isIOS);
  for (let pixels = mostPixels; blob.size > mostBytes; pixels /= 2) blob = await cropImageToJpeg(image, box, true, pixels);
  return blob;
}
