/*
 * Form for the description of a membership plan whose fee stays fixed. The stored plan comes in as
 * data and fills the form; a submit goes through save, which sends the plan if its text has
 * changed and then leaves the screen. What save throws ends up in tellFailure.
 */
import Stack from '@mui/material/Stack';
import { notBlank } from '~/core/forms/notBlank';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { tellFailure } from '~/core/forms/tellFailure';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { FormSection } from '../../shell/FormSection';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { MembershipFeeSection } from '../shared/MembershipFeeSection';
import { MembershipTextField } from '../shared/MembershipTextField';
import type { PlanEdit } from './useConsoleMembershipEdit';

interface MembershipEditFormProps {
  data: PlanEdit;
  onSubmit: (plan: PlanEdit) => Promise<unknown>;
  onLeave: () => void;
}

export function MembershipEditForm({ data, onSubmit, onLeave }: MembershipEditFormProps) {
  const { t } = useTranslator('consoleMembershipEdit');
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<PlanEdit>({
    schema: (joi) => ({
      content: joi.string().custom(notBlank).label(t('membershipDesc')),
      amount: joi.number().label(t('monthlyFee')),
    }),
    defaultValues: data,
    values: data,
    // The server's answer follows the cached one, when the artist may have begun to type.
    resetOptions: { keepDirtyValues: true },
  });
  const { errors, isValid } = form.formState;

  // Once only: the form stays up until the next screen can be drawn.
  const [save, saving] = useOneAtATime(
    async (plan: PlanEdit) => {
      // The amount isn't compared, since no field here changes it. An unchanged text skips the
      // request and the success message, but the screen is left all the same.
      if (plan.content !== data.content) {
        await onSubmit(plan);
        showMessage(t('updateSubscriptionSuccess'), 'success');
      }
      // Reached when the update has resolved or wasn't needed. A rejected update skips it, so the
      // artist stays on the form.
      onLeave();
    },
    { once: true },
  );

  // save lets the error of a failed update through, and this catch hands it on with the form and
  // showError; without it the rejection would go unhandled by this component.
  return (
    <ConsoleForm onSubmit={form.handleSubmit((plan) => save(plan).catch((error) => tellFailure(error, form, showError)))}>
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
        <MembershipFeeSection t={t} amount={data.amount} error={errors.amount} />
        <SubmitButton disabled={!isValid} loading={saving}>
          {t('change')}
        </SubmitButton>
      </Stack>
    </ConsoleForm>
  );
}
