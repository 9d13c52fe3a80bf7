import { useEffect } from 'react';
import { useImageLoad } from './useImageLoad';

/** Ratios of images shown before, so that Back finds a page at once as high as it was left. */
const knownRatios = new Map<string, number>();

/** Loads an image, and returns its height divided by its width, for an element that is to be as high as the image. */
export function useImageRatio(uri: string | null | undefined) {
  const loaded = useImageLoad(uri);
  const image = uri && loaded?.naturalWidth && loaded.naturalHeight ? loaded : null;
  const ratio = image ? image.naturalHeight / image.naturalWidth : undefined;
  useEffect(() => {
    if (uri && ratio) knownRatios.set(uri, ratio);
  }, [uri, ratio]);
  return {
    /** The image, once it has loaded. */
    image,
    isLoading: !!uri && !loaded,
    ratio: ratio ?? knownRatios.get(uri ?? ''),
  };
}
