/*
 * Runs the whole writing of a thread, new or existing: it owns the form, checks it against the
 * schema, saves it and offers a preview. The header's button submits the form through a shared id,
 * and useSaveForm then calls save with the values. The caller's onSubmit does the actual storing,
 * and the success message follows only when that resolves. The preview works on the form's present
 * values and sends nothing.
 */
import Box from '@mui/material/Box';
import { Button } from 'morvel-ui';
import { type ReactNode, useId, useState } from 'react';
import { differs } from '~/core/forms/differs';
import { useSaveForm } from '~/core/forms/useSaveForm';
import type { StoredRecord } from '~/core/forms/useStoredRecord';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { ThreadForm } from './ThreadForm';
import { ThreadPreviewModal } from './ThreadPreviewModal';
import type { ThreadAuthorFragment, ThreadCommunityFragment } from './ThreadWriter.generated';
import { emptyThread, type ThreadFormValues, threadFormSchema, threadInput } from './threadFormValues';

interface ThreadFormScreenProps {
  page: 'ArtistThreadCreate' | 'ArtistThreadEdit';
  artistId: string;
  artist: ThreadCommunityFragment | null | undefined;
  user: ThreadAuthorFragment | null | undefined;
  /** The thread to change. */
  record?: StoredRecord<ThreadFormValues>;
  defaultBackPage: string;
  /** Saves the thread and leaves the screen. */
  onSubmit: (values: ThreadFormValues) => Promise<unknown>;
  doneMessage: string;
  /** Below the form. */
  children?: ReactNode;
}

/** The form for a new or an existing thread, with a preview. */
export function ThreadFormScreen(props: ThreadFormScreenProps) {
  const { page, artistId, artist, user, record, defaultBackPage, onSubmit, doneMessage, children } = props;
  const { t } = useTranslator('threadCreate');
  const { router } = useRouter();
  const { showMessage } = useMessage();
  const formId = useId();
  // Undefined until the first preview, so the modal isn't rendered before then. Whether it is open
  // is kept apart, and closing leaves the values in place: the dialog doesn't go blank while it
  // closes.
  const [preview, setPreview] = useState<ThreadFormValues>();
  const [previewOpen, setPreviewOpen] = useState(false);
  const { form, saving, submit } = useSaveForm<ThreadFormValues>({
    schema: threadFormSchema,
    defaultValues: emptyThread,
    record,
    async save(values, latest) {
      // An existing thread without changes is left without a request or a message. The comparison
      // uses what would be sent, not the raw form: a stored picture has a fileUrl but no tmpPath,
      // so it gives undefined on both sides and doesn't count as a change.
      if (record && !differs(threadInput(values), threadInput(latest))) return router.goBack(defaultBackPage);
      await onSubmit(values);
      showMessage(doneMessage, 'success');
    },
  });
  // Governs both buttons: what can't be published can't be previewed either.
  const { isValid } = form.formState;

  // Takes the values at the moment of the tap, so each preview shows the latest text.
  function showPreview() {
    setPreview(form.getValues());
    setPreviewOpen(true);
  }

  const bar = (
    <Box sx={{ display: 'flex', justifyContent: 'center', py: 2, bgcolor: 'grey.50' }}>
      <Button variant="text" disabled={!isValid} onClick={showPreview}>
        {t('preview')}
      </Button>
    </Box>
  );
  const submitButton = (
    <Button type="submit" form={formId} size="small" disabled={!isValid} loading={saving} sx={{ height: 28 }}>
      {t('public')}
    </Button>
  );
  // The switch for members appears when the artist has a patron id, or when the writer is the
  // artist. While the user is still unknown, undefined doesn't equal artistId, so only the patron
  // id counts. A record marks the thread as stored, which locks the switch.
  return (
    <TabScreen bar={bar}>
      <PageFrame page={page} margin header={{ type: 'modal', defaultBackPage, title: t('title'), right: submitButton }}>
        <ThreadForm
          id={formId}
          form={form}
          userId={user?.id}
          hasMembersOnlySwitch={!!artist?.patron?.id || user?.id === artistId}
          isStored={!!record}
          onSubmit={submit}
        />
        {children}
        {preview && (
          <ThreadPreviewModal
            open={previewOpen}
            onClose={() => setPreviewOpen(false)}
            artistId={artistId}
            thread={preview}
            user={user}
          />
        )}
      </PageFrame>
    </TabScreen>
  );
}
