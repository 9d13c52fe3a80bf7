/*
 * Holds the form state, the preview and the submit flow that creating and changing a thread have
 * in common. The caller passes `stored` when a thread is being changed, and an `onSubmit` that
 * does the saving. The submit button sits in the page header and the preview button in the bar,
 * both outside the form, and both wait for valid values. Saving runs through `submit`, which ends
 * in a success message or in errors put to the form.
 */
import Box from '@mui/material/Box';
import { type ReactNode, useId, useState } from 'react';
import { Button } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { ThreadForm } from './ThreadForm';
import { ThreadPreviewModal } from './ThreadPreviewModal';
import type { ThreadAuthorFragment, ThreadCommunityFragment } from './ThreadWriter.generated';
import { emptyThread, type ThreadFormValues, threadFormSchema } from './threadFormValues';

interface ThreadFormScreenProps {
  page: 'ArtistThreadCreate' | 'ArtistThreadEdit';
  artistId: string;
  artist: ThreadCommunityFragment | null | undefined;
  user: ThreadAuthorFragment | null | undefined;
  /** What the thread to change is like now. */
  stored?: ThreadFormValues;
  defaultBackPage: string;
  /** Saves the thread and leaves the screen. */
  onSubmit: (values: ThreadFormValues) => Promise<unknown>;
  doneMessage: string;
  /** Below the form. */
  children?: ReactNode;
}

/** Writing a thread, new or not, with a look at how others will see it. */
export function ThreadFormScreen(props: ThreadFormScreenProps) {
  const { page, artistId, artist, user, stored, defaultBackPage, onSubmit, doneMessage, children } = props;
  const { t } = useTranslator('threadCreate');
  const { router } = useRouter();
  const { showError, showMessage } = useMessage();
  // Ties the header's submit button to the form through its `form` attribute; the button isn't
  // inside the form element, so without the shared id it would submit nothing.
  const formId = useId();
  // Kept apart from `previewOpen`: closing leaves the values in place, so the modal stays mounted
  // and is told by `open` that it should close.
  const [preview, setPreview] = useState<ThreadFormValues>();
  const [previewOpen, setPreviewOpen] = useState(false);
  // The form stays up until the next screen can be drawn.
  const [isDone, setIsDone] = useState(false);
  const form = useSchemaForm<ThreadFormValues>({ schema: threadFormSchema, defaultValues: stored ?? emptyThread });
  const { isValid, isDirty } = form.formState;

  const [submit, submitting] = useOneAtATime(async (values: ThreadFormValues) => {
    // An existing thread without changes goes back without a request or a success message. A new
    // thread has no `stored` and is always handed to `onSubmit`.
    if (stored && !isDirty) return router.goBack(defaultBackPage);
    try {
      await onSubmit(values);
      // Reached once `onSubmit` has resolved. It keeps the submit button disabled after
      // `submitting` has ended, so the same thread isn't sent twice. After an error it stays
      // false, and the fan can correct the form and try again.
      setIsDone(true);
      showMessage(doneMessage, 'success');
    } catch (error) {
      applyServerErrors(error, form, showError);
    }
  });

  function showPreview() {
    // Takes the values as they are at this tap; what is typed later shows up at the next preview.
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
    <Button type="submit" form={formId} size="small" disabled={!isValid || isDone} loading={submitting} sx={{ height: 28 }}>
      {t('public')}
    </Button>
  );
  return (
    <TabScreen bar={bar}>
      <PageFrame page={page} margin header={{ type: 'modal', defaultBackPage, title: t('title'), right: submitButton }}>
        <ThreadForm
          id={formId}
          form={form}
          userId={user?.id}
          hasPatron={!!artist?.patron?.id}
          isStored={!!stored}
          onSubmit={form.handleSubmit(submit)}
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
