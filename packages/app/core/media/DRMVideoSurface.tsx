import { Fade } from 'morvel-ui';
import type { Ref } from 'react';

interface DRMVideoSurfaceProps {
  /** Its metadata has loaded. Until then there is only an empty black frame, which stays hidden. */
  playable: boolean;
  ref: Ref<HTMLDivElement>;
}

/** The element in which an encrypted video plays without controls, such as a wallpaper. */
export const DRMVideoSurface = ({ playable, ref }: DRMVideoSurfaceProps) => (
  <Fade in sx={{ width: '100%', userSelect: 'none' }}>
    <div ref={ref} style={{ visibility: playable ? 'visible' : 'hidden' }} />
  </Fade>
);
