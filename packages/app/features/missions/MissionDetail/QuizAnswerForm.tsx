/*
 * Checks the fan's answer and hands it to `onSubmitAnswer`; a rejected call goes to
 * `applyServerErrors` together with the form. If there is no question, or the mission is closed,
 * the text field is left out but the form element stays, since the button outside needs it to
 * submit.
 */
import { TextInputField } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { translateLabel } from '~/core/forms/translateLabel';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

interface QuizAnswerFormProps {
  /**
   * The outside button names this id in its `form` attribute, so the two must match.
   */
  id: string;
  noAnswer: boolean;
  /** The mission can't be answered any more. */
  hidden: boolean;
  onSubmitAnswer: (values: { answer?: string | null }) => Promise<unknown>;
}

/** The form for the fan's answer. Its submit button is outside. */
export function QuizAnswerForm({ id, noAnswer, hidden, onSubmitAnswer }: QuizAnswerFormProps) {
  const { t } = useTranslator('missionDetail');
  const { showError } = useMessage();
  // Without a question the default '' must pass, hence `any()`; Joi's `string()` refuses an empty
  // string by default. Trimming means that "first light " counts as 11 of the 50 characters.
  const form = useSchemaForm<{ answer?: string | null }>({
    schema: (joi) => ({
      answer: noAnswer ? joi.any().optional() : joi.string().trim().max(50).label(translateLabel('missionDetail.answer')),
    }),
    defaultValues: { answer: '' },
  });
  // Catching here keeps a failed request from leaving `handleSubmit` as a rejection.
  const submit = form.handleSubmit((values) =>
    onSubmitAnswer(values).catch((error: unknown) => applyServerErrors(error, form, showError)),
  );

  return (
    <FormContainer id={id} onSubmit={submit} sx={{ bgcolor: 'transparent' }}>
      {!noAnswer && !hidden && (
        <TextInputField
          {...form.register('answer')}
          error={form.formState.errors.answer}
          t={t}
          // A phone would capitalise "first light", and the answer would be wrong.
          inputProps={{ autoCapitalize: 'none', autoCorrect: 'off' }}
        />
      )}
    </FormContainer>
  );
}
