import { EnvironmentConfig } from './EnvironmentConfig';

/** Release of the whole repository, as crash reports name it. */
export const rootPackageRecord = { name: 'root', version: EnvironmentConfig.releaseVersion } as const;

/** The application as analytics names it. */
export const appPackageRecord = { name: 'morvel-app', version: '0.0.1' } as const;
