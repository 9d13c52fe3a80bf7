import Stack from '@mui/material/Stack';
import { Button, InfoModal, MaskedInputField, TextInputField } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import { useResetAfterSubmit } from '~/core/forms/useResetAfterSubmit';
import type { FormSchema } from '~/core/forms/validate';
import { useMessage } from '~/core/messages/useMessage';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import type { BankInput } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { useWaitingForm } from '../../shell/useWaitingForm';
import { digits } from '../shared/digits';
import { FieldWithHelp } from './FieldWithHelp';

const empty: BankInput = { bankCode: '', branchCode: '', accountNumber: '', accountHolderName: '' };

const rules: FormSchema<BankInput> = (joi) => ({
  bankCode: joi.string().custom(digits(4)).label(translateLabel('consoleBankEdit.bankCode')),
  branchCode: joi.string().custom(digits(3)).label(translateLabel('consoleBankEdit.branchCode')),
  accountNumber: joi.string().custom(digits(7)).label(translateLabel('consoleBankEdit.accountNumber')),
  accountHolderName: joi.string().custom(notBlank).label(translateLabel('consoleBankEdit.accountHolderName')),
});

/** Always starts empty: of the registered account the server only tells the last digits. */
export function BankAccountForm({ onSubmit }: { onSubmit: (account: BankInput) => Promise<unknown> }) {
  const { t } = useTranslator('consoleBankEdit');
  const { showMessage } = useMessage();
  const [explained, setExplained] = useState<'bankCode' | 'branchCode'>();
  const { form, submit, button } = useWaitingForm<BankInput>({
    schema: rules,
    defaultValues: empty,
    staysOpen: true,
    async save(account) {
      await onSubmit(account);
      sent.empty();
      showMessage(t('registerSuccess'), 'success');
    },
  });
  const sent = useResetAfterSubmit(form);
  const { errors } = form.formState;

  const field = (name: keyof BankInput) => ({ ...form.register(name), t, error: errors[name] });
  const coded = (name: 'bankCode' | 'branchCode' | 'accountNumber') => ({
    ...field(name),
    placeholder: t(`${name}Placeholder`),
    autoComplete: 'off',
  });

  return (
    <>
      <ConsoleForm onSubmit={submit}>
        <Stack spacing={2}>
          <FieldWithHelp help={t('bankCodeModalTitle')} onHelp={() => setExplained('bankCode')}>
            <MaskedInputField {...coded('bankCode')} mask="0000" />
          </FieldWithHelp>
          <FieldWithHelp help={t('branchCodeModalTitle')} onHelp={() => setExplained('branchCode')}>
            <MaskedInputField {...coded('branchCode')} mask="000" />
          </FieldWithHelp>
          <div>
            <MaskedInputField {...coded('accountNumber')} mask="0000000" />
          </div>
          <div>
            <TextInputField {...field('accountHolderName')} autoComplete="off" />
          </div>
          <Stack spacing={4} sx={{ alignItems: 'center' }}>
            <Button {...button} size="large" disabled={sent.isJustSent} sx={{ width: 244 }}>
              {t('register')}
            </Button>
            <ExternalLink href={EnvironmentConfig.contactPageUrl} variant="body2">
              {t('clickHere')}
            </ExternalLink>
          </Stack>
        </Stack>
      </ConsoleForm>
      <InfoModal
        type="help"
        open={explained === 'bankCode'}
        onClose={() => setExplained(undefined)}
        title={t('bankCodeModalTitle')}
        content={
          <>
            {t('bankCodeModalDesc')}
            <ExternalLink href={EnvironmentConfig.bankListUrl} variant="body2" sx={{ display: 'block', pt: 4 }}>
              {t('linkToOtherBank')}
            </ExternalLink>
          </>
        }
      />
      <InfoModal
        type="help"
        open={explained === 'branchCode'}
        onClose={() => setExplained(undefined)}
        title={t('branchCodeModalTitle')}
        content={t('branchCodeModalDesc')}
      />
    </>
  );
}
