/*
 * Checks the crop arithmetic on plain sizes, without a canvas: first the centred starting box in
 * percent, then its conversion to pixels.
 */
import { expect, test } from 'vitest';
import { type CropBox, largestBox, toPixelCrop } from './cropImage';

const round = ({ x, y, width, height }: CropBox) => [x, y, width, height].map((value) => Math.round(value * 100) / 100);

// For 1600 by 900, the full height allows a width of 900 * 375 / 281 = 1201, which is 75.07 %;
// half of the rest, 12.47, lies on each side.
test.each([
  ['wide', 1600, 900, [12.47, 0, 75.07, 100]],
  ['tall', 300, 400, [0, 21.9, 100, 56.2]],
  ['of the same shape', 375, 281, [0, 0, 100, 100]],
])('the largest box in a picture that is %s', (_, width, height, expected) => {
  expect(round(largestBox({ width, height }, 375 / 281))).toEqual(expected);
});

test('percents become pixels of the shown picture, pixels stay', () => {
  const image = { width: 200, height: 400 } as HTMLImageElement;
  const box: CropBox = { unit: '%', x: 10, y: 20, width: 50, height: 25, aspect: 1 };
  const pixels = toPixelCrop(image, box);
  expect(pixels).toEqual({ unit: 'px', x: 20, y: 80, width: 100, height: 100, aspect: 1 });
  expect(toPixelCrop(image, pixels)).toEqual(pixels);
});
