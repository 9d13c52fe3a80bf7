import type { ResourceFragment } from '~/data/documents/fragments/Resource.generated';

/** What the players and viewers read of a file. A photo of a comment has nothing but its `uri`. */
export type MediaResource = Partial<Omit<ResourceFragment, '__typename' | 'drm'>> & {
  drm?: Partial<NonNullable<ResourceFragment['drm']>> | null;
};

/** Such a file plays only with a licence; its plain address is of no use. */
export const isEncrypted = (resource: MediaResource | null | undefined) => resource?.drm?.encryptingStatus === 'encrypted';
