/** Screens for which iOS has a start-up image: width and height in CSS pixels, pixel ratio. */
const screens = [
  [1024, 1366, 2],
  [834, 1194, 2],
  [768, 1024, 2],
  [834, 1112, 2],
  [810, 1080, 2],
  [428, 926, 3],
  [390, 844, 3],
  [375, 812, 3],
  [414, 896, 3],
  [414, 896, 2],
  [414, 736, 3],
  [375, 667, 2],
  [320, 568, 2],
] as const;

export const startUpImages = screens.flatMap(([width, height, ratio]) => {
  const media = `(device-width: ${width}px) and (device-height: ${height}px) and (-webkit-device-pixel-ratio: ${ratio})`;
  const [long, short] = [height * ratio, width * ratio];
  return [
    { media: `${media} and (orientation: portrait)`, href: `/assets/icons/apple-splash-${short}-${long}.jpg` },
    { media: `${media} and (orientation: landscape)`, href: `/assets/icons/apple-splash-${long}-${short}.jpg` },
  ];
});
