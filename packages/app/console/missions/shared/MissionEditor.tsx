/*
 * Draws the form for a mission, both for creating and for editing one. The initial form decides
 * which sections appear and which rules apply; the sections then read and write the one `form`
 * object that `useSaveFormWhenValid` returns. That hook also gets the rules and `onSubmit`, and
 * returns the submit handler. The upload is shared with the quiz section and holds back the submit
 * button while a file is being sent.
 */
import Stack from '@mui/material/Stack';
import dayjs from 'dayjs';
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { SubmitButton } from '~/core/forms/SubmitButton';
import type { StoredRecord } from '~/core/forms/useStoredRecord';
import { MissionType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { DateTimeField } from '../../shell/DateTimeField';
import { useFileUpload } from '../../shell/useFileUpload';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { CheckInAreaSection } from './CheckInAreaSection';
import { MissionTextField } from './MissionTextField';
import { type ConsoleMissionForm, missionRules } from './missionForm';
import { QuizFields } from './QuizFields';
import type { RewardItem } from './RewardItemRow';
import { RewardItemSection } from './RewardItemSection';

interface MissionEditorProps {
  /** The stored mission, or an empty one. */
  initialForm: ConsoleMissionForm;
  /** Left out for a new mission. */
  record?: StoredRecord<ConsoleMissionForm>;
  /**
   * The details of the stored reward, needed to draw it because the form knows only its id.
   */
  storedItem?: RewardItem | null;
  submitText: string;
  onSubmit: (form: ConsoleMissionForm, latest: ConsoleMissionForm) => Promise<void>;
}

const sectionTitle = { variant: 'h5', color: 'text.primary' } as const;

export function MissionEditor({ initialForm, record, storedItem, submitText, onSubmit }: MissionEditorProps) {
  const { t } = useTranslator('consoleMissionCreate');
  const isNew = !record;
  const upload = useFileUpload('consoleMissionCreate', { keepsExtension: !isNew, showsCancelMessage: true });
  // Only a stored mission with an answer but no image is let off. With the answer "緑" and an empty
  // `uri` all three parts are false, and the rules then accept an empty path. It looks at the
  // initial form, so removing the image of a stored quiz while editing still counts as a missing
  // picture.
  const needsPicture = isNew || !initialForm.content.answer || !!initialForm.content.image.uri;
  const hasQuiz = isNew || initialForm.type === MissionType.Quiz;
  // A mission that rewards with gacha tickets has no item to choose, and the rules skip `reward`
  // for it as well.
  const hasItem = !initialForm.isGachaTicket;
  const { form, submit, button } = useSaveFormWhenValid<ConsoleMissionForm>({
    schema: missionRules(needsPicture),
    defaultValues: initialForm,
    record,
    save: onSubmit,
  });
  const { control, formState, setValue } = form;
  // Kept in state so that every render passes the same moment; calling `dayjs()` in the render
  // would make a new object each time.
  const [endOfToday] = useState(() => dayjs().endOf('day'));
  // The date fields are not registered with the form. They get their values from this watch and
  // write them back with `setValue`.
  const [startedAt, expiredAt] = useWatch({ control, name: ['startedAt', 'expiredAt'] });

  return (
    <ConsoleForm onSubmit={submit}>
      <Stack spacing={6}>
        <div>
          <MissionTextField form={form} name="title" />
        </div>
        <div>
          <MissionTextField form={form} name="description" multiline rows={5} />
        </div>
        <CheckInAreaSection form={form} />
        {hasQuiz && <QuizFields form={form} upload={upload} />}
        {hasItem && <RewardItemSection form={form} storedItem={storedItem} />}
        <DateTimeField
          titleProps={sectionTitle}
          title={t('startedAtTitle')}
          placeholder={t('startedAtPlaceholder')}
          value={startedAt}
          onChange={(moment) => setValue('startedAt', moment, asUserInput)}
          error={formState.errors.startedAt}
        />
        <DateTimeField
          titleProps={sectionTitle}
          title={t('expiredAtTitle')}
          placeholder={t('expiredAtPlaceholder')}
          value={expiredAt}
          onChange={(moment) => setValue('expiredAt', moment, asUserInput)}
          error={formState.errors.expiredAt}
          // The mission also runs on its last day.
          referenceDate={endOfToday}
        />
      </Stack>
      <SubmitButton {...button} disabled={upload.isSending}>
        {submitText}
      </SubmitButton>
    </ConsoleForm>
  );
}
