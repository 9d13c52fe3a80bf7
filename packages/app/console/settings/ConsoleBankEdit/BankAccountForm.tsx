/*
 * Takes a new bank account from the artist and hands it to the page's `onSubmit`. Input goes
 * through the joi rules, then `save` sends it, empties the form and reports success. The two code
 * fields each carry a help button, and one state value decides which of the two dialogs is open.
 */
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
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { digits } from '../shared/digits';
import { FieldWithHelp } from './FieldWithHelp';

const empty: BankInput = { bankCode: '', branchCode: '', accountNumber: '', accountHolderName: '' };

/**
 * The digit counts 4, 3 and 7 match the masks `0000`, `000` and `0000000` on the inputs below, so
 * a length has to change in both places. The codes stay strings, which keeps leading zeros: 0005
 * would become 5 as a number.
 */
const rules: FormSchema<BankInput> = (joi) => ({
  bankCode: joi.string().custom(digits(4)).label(translateLabel('consoleBankEdit.bankCode')),
  branchCode: joi.string().custom(digits(3)).label(translateLabel('consoleBankEdit.branchCode')),
  accountNumber: joi.string().custom(digits(7)).label(translateLabel('consoleBankEdit.accountNumber')),
  accountHolderName: joi.string().custom(notBlank).label(translateLabel('consoleBankEdit.accountHolderName')),
});

/** Always starts empty, since the server only returns the last digits of the registered account number. */
export function BankAccountForm({ onSubmit }: { onSubmit: (account: BankInput) => Promise<unknown> }) {
  const { t } = useTranslator('consoleBankEdit');
  const { showMessage } = useMessage();
  // Undefined means both dialogs are closed. Holding one name instead of two flags keeps them from
  // being open together.
  const [openHelp, setOpenHelp] = useState<'bankCode' | 'branchCode'>();
  const { form, submit, button } = useSaveFormWhenValid<BankInput>({
    schema: rules,
    defaultValues: empty,
    staysOpen: true,
    // `sent` is declared further down, which works because this runs on submit, after the render
    // has assigned it. Calling it while rendering, above that declaration, would throw.
    async save(account) {
      // Awaited first: if the mutation rejects, the lines below don't run, so the typed account
      // isn't cleared and no success is shown.
      await onSubmit(account);
      sent.resetForm();
      showMessage(t('registerSuccess'), 'success');
    },
  });
  // Built from `form`, so it can't move above the hook that returns it. Its `isJustSent` disables
  // the button.
  const sent = useResetAfterSubmit(form);
  const { errors } = form.formState;

  const field = (name: keyof BankInput) => ({ ...form.register(name), t, error: errors[name] });
  // The narrower type leaves out `accountHolderName`, the one field without a mask. The name also
  // forms the translation key: `bankCode` gives `bankCodePlaceholder`.
  const maskedField = (name: 'bankCode' | 'branchCode' | 'accountNumber') => ({
    ...field(name),
    placeholder: t(`${name}Placeholder`),
    autoComplete: 'off',
  });

  return (
    <>
      <ConsoleForm onSubmit={submit}>
        <Stack spacing={2}>
          <FieldWithHelp help={t('bankCodeModalTitle')} onHelp={() => setOpenHelp('bankCode')}>
            <MaskedInputField {...maskedField('bankCode')} mask="0000" />
          </FieldWithHelp>
          <FieldWithHelp help={t('branchCodeModalTitle')} onHelp={() => setOpenHelp('branchCode')}>
            <MaskedInputField {...maskedField('branchCode')} mask="000" />
          </FieldWithHelp>
          <div>
            <MaskedInputField {...maskedField('accountNumber')} mask="0000000" />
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
        open={openHelp === 'bankCode'}
        onClose={() => setOpenHelp(undefined)}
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
        open={openHelp === 'branchCode'}
        onClose={() => setOpenHelp(undefined)}
        title={t('branchCodeModalTitle')}
        content={t('branchCodeModalDesc')}
      />
    </>
  );
}
