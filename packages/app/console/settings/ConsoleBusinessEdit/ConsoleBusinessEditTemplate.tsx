/*
 * Shows the registered personal data and address above the form that replaces them. The hook
 * supplies both the server's record and the locally stored draft, and the two stay apart: the
 * records display the former, the form starts from the latter. The form waits for the draft alone,
 * so it appears even when the record failed to load.
 */
import Stack from '@mui/material/Stack';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { Gender } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { RegisteredRecord } from '../shared/RegisteredRecord';
import { BusinessForm } from './BusinessForm';
import { useConsoleBusinessEdit } from './useConsoleBusinessEdit';

const wideCharacters = /[０-９Ａ-Ｚａ-ｚ]/g;
/**
 * Full-width digits and letters lie 0xfee0 above their ASCII forms: `１` is U+FF11, and less 0xfee0
 * that is U+0031, `1`. Other characters, such as a full-width hyphen, stay. The default covers
 * undefined only, so the caller replaces null itself.
 */
const toAscii = (text = '') => text.replace(wideCharacters, (character) => String.fromCharCode(character.charCodeAt(0) - 0xfee0));

export function ConsoleBusinessEditTemplate({ state, ...actions }: ViewProps<typeof useConsoleBusinessEdit>) {
  const { t } = useTranslator('consoleBusinessEdit');
  const { routerPages } = useRouter();
  // `loading` and `failed` remain in `registered` and go to both records; on failure only the
  // first is rendered.
  const { business, draft, ...registered } = state;
  const address = business?.addressKanji;
  return (
    <ConsoleScreenLayout
      page="ConsoleBusinessEdit"
      margin
      header={{ title: t('businessInformationSettings'), defaultBackPage: routerPages.ConsoleAccountSetting }}
    >
      <Stack spacing={8} sx={{ py: 6 }}>
        <RegisteredRecord {...registered} title={t('registeredContactInformation')} lines={4} unregistered={t('Unregistered')}>
          {business &&
            [
              `${business.lastNameKanji ?? ''}${business.firstNameKanji ?? ''}`,
              business.gender && t(business.gender === Gender.Male ? 'male' : 'woman'),
              business.formattedBirthday,
              business.phone,
            ].join('\n')}
        </RegisteredRecord>
        {!registered.failed && (
          <RegisteredRecord {...registered} title={t('registeredAddress')} lines={2} unregistered={t('Unregistered')}>
            {address &&
              `${toAscii(address.postalCode ?? '')}\n${[address.state, address.city, address.town, address.line1, address.line2].join('')}`}
          </RegisteredRecord>
        )}
        {draft && <BusinessForm draft={draft} {...actions} />}
      </Stack>
    </ConsoleScreenLayout>
  );
}

export const ConsoleBusinessEditContainer = createContainer(useConsoleBusinessEdit, ConsoleBusinessEditTemplate);
