import { onAccountDeleted } from './people.ts';
import { type Row, table } from './store.ts';

/** A file that an artist has uploaded for a new item. */
interface UploadedResource extends Row {
  ownerId: string;
  uri: string;
  name: string;
  createdAt: number;
}

export const uploadedResources = table<UploadedResource>('UploadedResource');

onAccountDeleted((userId) => {
  for (const { id } of uploadedResources.where(({ ownerId }) => ownerId === userId)) uploadedResources.delete(id);
});
