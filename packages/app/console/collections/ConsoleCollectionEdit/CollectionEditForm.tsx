/*
 * Lets the artist change a stored collection. The record fills the form, useSaveForm checks it
 * against collectionRules and calls save, and save sends the input only if it differs from the
 * latest record before it leaves the screen. Saving is disabled while a file is still being sent.
 */
import { differs } from '~/core/forms/differs';
import { useSaveForm } from '~/core/forms/useSaveForm';
import type { StoredRecord } from '~/core/forms/useStoredRecord';
import { useMessage } from '~/core/messages/useMessage';
import type { UpdateCollectionInput } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { EditForm } from '../../shell/EditForm';
import type { FileUpload } from '../../shell/useFileUpload';
import { CollectionFormFields } from '../shared/CollectionFormFields';
import { type CollectionForm, collectionRules } from '../shared/collectionForm';

interface CollectionEditFormProps {
  record: StoredRecord<CollectionForm>;
  upload: FileUpload;
  onSubmit: (input: Omit<UpdateCollectionInput, 'id'>) => Promise<unknown>;
  onLeave: () => void;
}

/** The NFT settings are final. */
const toInput = ({ thumbnailResource, hasNft, nft, ...input }: CollectionForm) => input;

export function CollectionEditForm({ record, upload, onSubmit, onLeave }: CollectionEditFormProps) {
  const { t } = useTranslator('consoleCollectionEdit');
  const { showMessage } = useMessage();
  const { form, saving, submit } = useSaveForm<CollectionForm>({
    schema: collectionRules,
    record,
    async save(values, latest) {
      const input = toInput(values);
      // Both sides pass through toInput, so only what would be sent is compared. A new picture
      // still counts, since its thumbnailPath stays in the input.
      if (differs(input, toInput(latest))) {
        await onSubmit(input);
        showMessage(t('editCollectionSuccessful'), 'success');
      }
      // Runs without a change too. If onSubmit rejects, neither the message nor this line is
      // reached, and the artist keeps what was typed.
      onLeave();
    },
  });

  return (
    <EditForm action={t('save')} saving={saving} disabled={upload.isSending} onSubmit={submit}>
      <CollectionFormFields form={form} upload={upload} nftDescription={t('issuanceOfNFTDesc')} nftNote={t('nftNote')} />
    </EditForm>
  );
}
