/*
 * Form for the description of an existing plan, with its fee shown but fixed. The record fills the
 * form through useSaveFormWhenValid, whose save step sends the plan if it differs from the latest
 * one and then leaves the screen.
 */
import Stack from '@mui/material/Stack';
import { differs } from '~/core/forms/differs';
import { notBlank } from '~/core/forms/notBlank';
import { SubmitButton } from '~/core/forms/SubmitButton';
import type { StoredRecord } from '~/core/forms/useStoredRecord';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { FormSection } from '../../shell/FormSection';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { MembershipFeeSection } from '../shared/MembershipFeeSection';
import { MembershipTextField } from '../shared/MembershipTextField';
import type { PlanEdit } from './useConsoleMembershipEdit';

interface MembershipEditFormProps {
  record: StoredRecord<PlanEdit>;
  onSubmit: (plan: PlanEdit) => Promise<unknown>;
  onLeave: () => void;
}

export function MembershipEditForm({ record, onSubmit, onLeave }: MembershipEditFormProps) {
  const { t } = useTranslator('consoleMembershipEdit');
  const { showMessage } = useMessage();
  const { form, submit, button } = useSaveFormWhenValid<PlanEdit>({
    // amount has a rule although no input sets it, because it's part of PlanEdit and goes along
    // with the update.
    schema: (joi) => ({
      content: joi.string().custom(notBlank).label(t('membershipDesc')),
      amount: joi.number().label(t('monthlyFee')),
    }),
    record,
    async save(plan, latest) {
      // An unchanged plan sends nothing and shows no message, but the screen is left all the same.
      if (differs(plan, latest)) {
        await onSubmit(plan);
        showMessage(t('updateSubscriptionSuccess'), 'success');
      }
      // Stays last: a failed update skips it, so the artist keeps the form.
      onLeave();
    },
  });
  const { errors } = form.formState;

  // The fee section gets no onChange here, and its amount comes from the stored record.
  return (
    <ConsoleForm onSubmit={submit}>
      <Stack spacing={6} sx={{ py: 6 }}>
        <FormSection title={t('membershipDesc')} description={t('enterMembershipDesc')}>
          <MembershipTextField
            {...form.register('content')}
            t={t}
            label={t('membershipDesc')}
            error={errors.content}
            multiline
            rows={13}
          />
        </FormSection>
        <MembershipFeeSection t={t} amount={record.stored.amount} error={errors.amount} />
        <SubmitButton {...button}>{t('change')}</SubmitButton>
      </Stack>
    </ConsoleForm>
  );
}
