import CircularProgress from '@mui/material/CircularProgress';
import { Fade } from 'morvel-ui';
import { useState } from 'react';
import { StorageImage } from './StorageImage';

/** The loading indicator: the tenant's own image, or a spinner if that can't be loaded. */
export function LoadingImage() {
  const [missing, setMissing] = useState(false);
  return (
    <Fade in sx={{ width: 50, height: 50 }}>
      {missing ? (
        <CircularProgress size={50} />
      ) : (
        <StorageImage
          src="images/loading.png"
          alt="loading"
          width={50}
          height={50}
          style={{ objectFit: 'contain' }}
          onError={() => setMissing(true)}
        />
      )}
    </Fade>
  );
}
