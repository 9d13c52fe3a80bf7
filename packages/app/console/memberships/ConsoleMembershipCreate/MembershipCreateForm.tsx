/*
 * Form for a new plan: title, description and monthly fee. useSaveFormWhenValid takes the rules,
 * the first values and the save step, and gives back the form, its submit handler and the button's
 * props. The two texts are registered as inputs, while the fee is watched and set by hand.
 */
import Stack from '@mui/material/Stack';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { notBlank } from '~/core/forms/notBlank';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { FormSection } from '../../shell/FormSection';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { MembershipFeeSection } from '../shared/MembershipFeeSection';
import { MembershipTextField } from '../shared/MembershipTextField';
import type { NewPlan } from './useConsoleMembershipCreate';

export function MembershipCreateForm({ onSubmit }: { onSubmit: (plan: NewPlan) => Promise<void> }) {
  const { t } = useTranslator('consoleMembershipCreate');
  const { showMessage } = useMessage();
  // The amount starts at 480 yen a month, so the artist can leave the fee section as it is.
  const { form, submit, button } = useSaveFormWhenValid<NewPlan>({
    schema: (joi) => ({
      title: joi.string().custom(notBlank).label(t('membershipTitle')),
      content: joi.string().custom(notBlank).label(t('membershipDesc')),
      amount: joi.number().label(t('monthlyFee')),
    }),
    defaultValues: { title: '', content: '', amount: 480 },
    // The message waits for onSubmit, so a failed registration doesn't announce success. The error
    // goes on to the caller of save.
    async save(plan) {
      await onSubmit(plan);
      showMessage(t('registerSubscriptionSuccess'), 'success');
    },
  });
  const { errors } = form.formState;
  // The fee section isn't a registered input. Its choice makes a round trip: onChange calls
  // setValue, the watch sees the new amount, and the section gets it back as a prop.
  const amount = useWatch({ control: form.control, name: 'amount' });

  return (
    <ConsoleForm onSubmit={submit}>
      <Stack spacing={6} sx={{ py: 6 }}>
        <FormSection title={t('membershipTitle')} description={t('titleDesc')}>
          <MembershipTextField {...form.register('title')} t={t} label={t('membershipTitle')} error={errors.title} />
        </FormSection>
        <FormSection title={t('membershipDesc')}>
          <MembershipTextField
            {...form.register('content')}
            t={t}
            label={t('membershipDesc')}
            error={errors.content}
            multiline
            rows={13}
          />
        </FormSection>
        <MembershipFeeSection
          t={t}
          amount={amount}
          onChange={(chosen) => form.setValue('amount', chosen, asUserInput)}
          error={errors.amount}
          note={t('feeCaution')}
        />
        <SubmitButton {...button}>{t('startMembership')}</SubmitButton>
      </Stack>
    </ConsoleForm>
  );
}
