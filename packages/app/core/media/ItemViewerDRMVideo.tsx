import { useEffect, useEffectEvent } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { getAccessToken } from '../auth/getAccessToken';
import { useMessage } from '../messages/useMessage';
import type { MediaResource } from './mediaResource';
import { WallpaperVideo } from './WallpaperVideo';

interface ItemViewerDRMVideoProps {
  resource: MediaResource;
  /** The viewer is open, on the side that shows this video. */
  open: boolean;
}

/** An encrypted video in `ItemViewer`: muted, and playing only while it is visible. */
export function ItemViewerDRMVideo({ resource, open }: ItemViewerDRMVideoProps) {
  const { t } = useTranslator();
  const { showError } = useMessage();

  const warnGuest = useEffectEvent(async () => {
    if (!(await getAccessToken())) showError(t('drmAuthorizingError'));
  });
  useEffect(() => {
    if (open) void warnGuest();
  }, [open]);

  return <WallpaperVideo resource={resource} width="100%" playing={open} />;
}
