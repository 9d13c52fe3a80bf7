import { useEffect } from 'react';
import { getAccessToken } from '~/core/auth/getAccessToken';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import type { MediaResource } from './mediaResource';
import { WallpaperVideo } from './WallpaperVideo';

interface ItemViewerDRMVideoProps {
  resource: MediaResource;
  /** The viewer is open, on the side that shows this film. */
  open: boolean;
}

/** An encrypted film in the full-screen viewer: silent, and only while somebody sees it. */
export function ItemViewerDRMVideo({ resource, open }: ItemViewerDRMVideoProps) {
  const { t } = useTranslator();
  const { showError } = useMessage();

  useEffect(() => {
    if (!open) return;
    void getAccessToken().then((token) => token ?? showError(t('drmAuthorizingError')));
  }, [open]);

  return <WallpaperVideo resource={resource} width="100%" playing={open} />;
}
