import { useEffect } from 'react';
import { useImageLoad } from './useImageLoad';

/** Ratios of pictures shown before, so that a page to which the fan comes back is at once as high as it was left. */
const knownRatios = new Map<string, number>();

/** A picture with its height divided by its width, for a place that is to be as high as the picture. */
export function usePictureRatio(uri: string | null | undefined) {
  const loaded = useImageLoad(uri);
  const image = uri && loaded?.naturalWidth && loaded.naturalHeight ? loaded : null;
  const ratio = image ? image.naturalHeight / image.naturalWidth : undefined;
  useEffect(() => {
    if (uri && ratio) knownRatios.set(uri, ratio);
  }, [uri, ratio]);
  return {
    /** The picture, once it is there. */
    image,
    isLoading: !!uri && !loaded,
    ratio: ratio ?? knownRatios.get(uri ?? ''),
  };
}
