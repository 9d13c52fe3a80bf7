/*
 * Edits the image and the answer of a quiz, with a switch that declares the mission to have none.
 * Both inputs stay visible but disabled while the switch is on. The image is kept in two form
 * values, the file and its upload path, which `changePicture` sets together.
 */
import Typography from '@mui/material/Typography';
import { ToggleInputField } from 'morvel-ui';
import { get, useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { useTranslator } from '~/locales/useTranslator';
import { FileSlot } from '../../shell/FileSlot';
import { useFileField } from '../../shell/useFileField';
import type { AttachedFile, FileUpload } from '../../shell/useFileUpload';
import { MissionTextField } from './MissionTextField';
import type { MissionFormReturn } from './missionForm';

/** The quiz of a mission: an image and the answer. It can be left out. */
export function QuizFields({ form, upload }: { form: MissionFormReturn; upload: FileUpload }) {
  const { t } = useTranslator('consoleMissionCreate');
  const { control, formState, setValue, trigger } = form;
  const isNoQuiz = useWatch({ control, name: 'isNoQuiz' });
  const picture = useFileField(form, 'contentResource');

  function toggle(isOn: boolean) {
    // The answer and the image are not cleared, so they are back when the switch is turned off
    // again. They are left out only when the form is turned into the input for the server.
    setValue('isNoQuiz', isOn, asUserInput);
    // The rules for `content` depend on the switch, so both fields are checked again. Otherwise an
    // error such as a missing answer would remain on a field that is now disabled.
    void trigger(['content.answer', 'content.image.uri']);
  }
  function changePicture(file: AttachedFile | null) {
    setValue('contentResource', file, asUserInput);
    // The rules look at this path and not at the file. A removed image gives an empty text, which
    // counts as missing wherever a picture is needed.
    setValue('content.image.uri', file?.imageUploadPath ?? '', asUserInput);
  }

  // The answer's heading is drawn here, with a note under it. The field's own title is therefore
  // hidden, and the `aria-label` gives the input its name.
  return (
    <>
      <ToggleInputField
        content={{ title: t('noQuizTitle'), description: t('noQuizNote') }}
        checked={isNoQuiz}
        onChange={(_, isOn) => toggle(isOn)}
        sx={{ px: 0, pb: 0 }}
      />
      <div>
        <FileSlot
          title={t('quizAddImage')}
          description={t('imageUploaderDescription')}
          t={t}
          kind="cover"
          type="image"
          shape="square"
          upload={upload}
          file={picture}
          onChange={changePicture}
          error={get(formState.errors, 'content.image.uri')}
          disabled={isNoQuiz}
        />
      </div>
      <div>
        <Typography variant="h5" component="h2" sx={{ color: isNoQuiz ? 'text.disabled' : 'text.primary' }}>
          {t('answerLabel')}
        </Typography>
        <Typography variant="caption" component="p" sx={{ pt: 1, pb: 3, color: isNoQuiz ? 'text.disabled' : 'secondary.main' }}>
          {t('answerDesc')}
        </Typography>
        <MissionTextField
          form={form}
          name="content.answer"
          disabled={isNoQuiz}
          titleProps={{ sx: { display: 'none' } }}
          // Like the fans' field for the answer: if a phone corrected one of them, the texts would differ.
          inputProps={{ 'aria-label': t('answerLabel'), autoCapitalize: 'none', autoCorrect: 'off' }}
        />
      </div>
    </>
  );
}
