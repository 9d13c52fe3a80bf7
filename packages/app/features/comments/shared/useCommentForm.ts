import { useCallback } from 'react';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { notBlank } from '~/core/forms/notBlank';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import type { FormSchema } from '~/core/forms/validate';
import { useMessage } from '~/core/messages/useMessage';
import { useCommentDraft } from './useCommentDraft';

export interface CommentFormValues {
  content: string;
  /** One photo at most. */
  resources: { tmpPath?: string }[] | null;
}

export const maxCommentLength = 200;

/**
 * Checked at once, since the form's own validation comes a moment after the keystroke. By then Tab may have passed over the
 * disabled button: to Back, which loses what was typed.
 */
export const isSendable = (content: string) => /\S/.test(content) && content.length <= maxCommentLength;

const schema: FormSchema<CommentFormValues> = (joi) => ({
  content: joi.string().max(maxCommentLength).custom(notBlank),
  resources: joi
    .array()
    .items(joi.object({ tmpPath: joi.string().allow('').optional() }))
    .allow(null),
});

/**
 * The text and photo of a new comment. They are removed once `onSend` has succeeded, and stay when it fails. What was typed or
 * attached meanwhile belongs to the next comment.
 */
export function useCommentForm(onSend: (values: CommentFormValues) => Promise<unknown>) {
  const { showError } = useMessage();
  const { draft, keepDraft } = useCommentDraft();
  const form = useSchemaForm<CommentFormValues>({ schema, defaultValues: { content: draft, resources: null } });
  const { errors, touchedFields, dirtyFields } = form.formState;
  const content = form.watch('content');
  const { setFocus } = form;

  const focus = useCallback(() => setFocus('content'), [setFocus]);

  const [send, sending] = useAsyncAction(
    async (values: CommentFormValues) => {
      const typed = form.getValues('content');
      // What is being sent comes back only after a failure: a user who returns meanwhile would send it again.
      keepDraft('');
      try {
        await onSend(values);
        if (form.getValues('content') === typed) form.resetField('content', { defaultValue: '' });
        if (values.resources) form.setValue('resources', null);
      } catch (error) {
        keepDraft(form.getValues('content'));
        applyServerErrors(error, form, showError);
      }
    },
    { focusNext: focus },
  );

  return {
    field: form.register('content', { onChange: () => keepDraft(form.getValues('content')) }),
    error: errors.content,
    length: content.length,
    showsCounter: Boolean(touchedFields.content || dirtyFields.content || errors.content),
    canSend: isSendable(content) && !sending,
    focus,
    setPhoto: (tmpPath: string | null) =>
      form.setValue('resources', tmpPath === null ? null : [{ tmpPath }], { shouldDirty: true }),
    onSubmit: form.handleSubmit((values) => send(values)),
  };
}
