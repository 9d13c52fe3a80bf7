import { Image } from 'morvel-ui';
import type { ComponentProps } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

interface StorageImageProps extends ComponentProps<typeof Image> {
  /** Whose pictures: the tenant's, or those that all tenants share. */
  target?: 'app' | 'common';
}

/** A picture by its path in the file storage; a whole address stays as it is. */
export function StorageImage({ target = 'app', src, ...rest }: StorageImageProps) {
  const base = target === 'app' ? EnvironmentConfig.appStorageUrl : EnvironmentConfig.commonStorageUrl;
  // Without a path yet, the folder itself would be asked for.
  return <Image {...rest} src={src ? new URL(src, base).href : undefined} />;
}
