import { Image } from 'morvel-ui';
import type { ComponentProps } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

interface StorageImageProps extends ComponentProps<typeof Image> {
  /** Whose images: the tenant's, or those that all tenants share. */
  target?: 'app' | 'common';
}

/** An image by its path in the file storage; a full URL stays as it is. */
export function StorageImage({ target = 'app', src, ...rest }: StorageImageProps) {
  const base = target === 'app' ? EnvironmentConfig.appStorageUrl : EnvironmentConfig.commonStorageUrl;
  // Without a path yet, the folder itself would be requested.
  return <Image {...rest} src={src ? new URL(src, base).href : undefined} />;
}
