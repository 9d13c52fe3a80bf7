import { Fade } from 'morvel-ui';
import type { Ref } from 'react';

interface DRMVideoSurfaceProps {
  /** The film is known; before that there is only an empty black frame, which nobody should see. */
  playable: boolean;
  ref: Ref<HTMLDivElement>;
}

/** Where an encrypted film plays that is only to be looked at, without controls. */
export const DRMVideoSurface = ({ playable, ref }: DRMVideoSurfaceProps) => (
  <Fade in sx={{ width: '100%', userSelect: 'none' }}>
    <div ref={ref} style={{ visibility: playable ? 'visible' : 'hidden' }} />
  </Fade>
);
