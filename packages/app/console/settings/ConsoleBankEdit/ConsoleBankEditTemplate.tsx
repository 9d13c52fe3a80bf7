/*
 * Shows the registered bank account above a form that replaces it. The hook supplies the record
 * and the mutation; the stored account is only displayed and never passed to the form.
 */
import Stack from '@mui/material/Stack';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { RegisteredRecord } from '../shared/RegisteredRecord';
import { BankAccountForm } from './BankAccountForm';
import { useConsoleBankEdit } from './useConsoleBankEdit';

const bankCodeLength = 4;

export function ConsoleBankEditTemplate({ state, onSubmit }: ViewProps<typeof useConsoleBankEdit>) {
  const { t } = useTranslator('consoleBankEdit');
  const { routerPages } = useRouter();
  const { bank, ...registered } = state;
  // Cuts the bank code off the routing number, since the bank is shown by name: 0001123 with last
  // digits 4567 becomes `123 ***4567`. A missing part is filtered out below, so no stray space
  // remains.
  const account = [bank?.routingNumber?.slice(bankCodeLength), bank?.last4 && `***${bank.last4}`];
  return (
    <ConsoleScreenLayout
      page="ConsoleBankEdit"
      margin
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleAccountSetting }}
    >
      <Stack spacing={8} sx={{ py: 6 }}>
        <RegisteredRecord {...registered} title={t('registeredAccountInfo')} lines={3} unregistered={t('unregistered')}>
          {bank && [bank.bankName, account.filter(Boolean).join(' '), bank.accountHolderName].join('\n')}
        </RegisteredRecord>
        <BankAccountForm onSubmit={onSubmit} />
      </Stack>
    </ConsoleScreenLayout>
  );
}

export const ConsoleBankEditContainer = createContainer(useConsoleBankEdit, ConsoleBankEditTemplate);
