/*
 * Puts together the fields of a collection, all working on the one form passed in: title,
 * description, picture and, if the module is switched on, the NFT settings. With the module off,
 * the NFT values stay in the form just as they were filled in.
 */
import Stack from '@mui/material/Stack';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import type { FileUpload } from '../../shell/useFileUpload';
import { CollectionNftFields } from './CollectionNftFields';
import { CollectionTextField } from './CollectionTextField';
import { CollectionThumbnailField } from './CollectionThumbnailField';
import type { CollectionFormReturn } from './collectionForm';

interface CollectionFormFieldsProps {
  form: CollectionFormReturn;
  /**
   * Belongs to the caller, which can thus see a transfer in progress: CollectionEditForm disables
   * its save button meanwhile.
   */
  upload: FileUpload;
  nftDescription: string;
  /** Given once the collection exists: says that its NFT settings are final. */
  nftNote?: string;
}

export const CollectionFormFields = ({ form, upload, nftDescription, nftNote }: CollectionFormFieldsProps) => (
  <Stack spacing={6}>
    <div>
      <CollectionTextField form={form} name="title" multiline rows={2} />
    </div>
    <div>
      <CollectionTextField form={form} name="description" multiline rows={5} />
    </div>
    <div>
      <CollectionThumbnailField form={form} upload={upload} />
    </div>
    {EnvironmentConfig.modules.nft && <CollectionNftFields form={form} description={nftDescription} note={nftNote} />}
  </Stack>
);
