import type { ResourceFragment } from '~/data/documents/fragments/Resource.generated';

/** The fields of an uploaded file that players and viewers need. A photo in a comment has only its `uri`. */
export type MediaResource = Partial<Omit<ResourceFragment, '__typename' | 'drm'>> & {
  drm?: Partial<NonNullable<ResourceFragment['drm']>> | null;
};

/** Whether the file has DRM: then it plays only with a licence, and its `uri` is of no use. */
export const isEncrypted = (resource: MediaResource | null | undefined) => resource?.drm?.encryptingStatus === 'encrypted';
