import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useAccessToken } from '../auth/getAccessToken';
import { useMessage } from '../messages/useMessage';
import { captureError } from '../reports/captureError';
import { createDRMPlayer } from './createDRMPlayer';
import type { MediaResource } from './mediaResource';

/**
 * Creates a player for an encrypted file in the element that gets `ref`. `player` is null for guests, and until the session is
 * known.
 */
export function useDRMPlayer(resource: MediaResource, { muted = false } = {}) {
  const { t } = useTranslator();
  const { showError } = useMessage();
  const { accessToken } = useAccessToken();
  const ref = useRef<HTMLDivElement>(null);
  const [player, setPlayer] = useState<HTMLVideoElement | null>(null);
  const [failed, setFailed] = useState(false);
  const dashUri = resource.dashUri ?? '';
  const hlsUri = resource.hlsUri ?? '';
  const signedIn = accessToken !== null;

  const fail = useEffectEvent((error: unknown) => {
    setFailed(true);
    captureError(error, 'useDRMPlayer');
    showError(t('theoPlayerError'));
  });

  useEffect(() => {
    if (!signedIn || !ref.current) return;
    const { media, destroy } = createDRMPlayer(ref.current, { dashUri, hlsUri }, (error) => fail(error));
    media.muted = muted;
    // Each start after a failure is another try.
    media.addEventListener('play', () => setFailed(false));
    setPlayer(media);
    return () => {
      destroy();
      setPlayer(null);
    };
  }, [signedIn, dashUri, hlsUri, muted]);

  return { player, ref, accessToken, failed };
}
