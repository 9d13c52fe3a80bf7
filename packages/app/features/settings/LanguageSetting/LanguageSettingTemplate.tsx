/*
 * Offers the languages as radio buttons, built from the `languages` table in its own order. Each
 * button's value is a locale, which is also what onChangeLanguage receives and what state.language
 * holds, so the three have to use the same codes. Choosing a button applies the language at once,
 * without a submit step.
 */
import Box from '@mui/material/Box';
import { RadioButtons } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { languages } from '~/locales/languages';
import { useTranslator } from '~/locales/useTranslator';
import { useLanguageSetting } from './useLanguageSetting';

export function LanguageSettingTemplate({ state, onChangeLanguage }: ViewProps<typeof useLanguageSetting>) {
  const { t } = useTranslator('languageSetting');
  return (
    <PageFrame page="LanguageSetting" header={{ title: t('title') }}>
      <Box sx={{ px: { xs: 6, md: 7 }, py: 4 }}>
        <RadioButtons
          aria-label={t('title')}
          value={state.language}
          onChange={onChangeLanguage}
          listItems={Object.values(languages).map(({ locale, label }) => ({ value: locale, label: t(label) }))}
        />
      </Box>
    </PageFrame>
  );
}

export const LanguageSettingContainer = createContainer(useLanguageSetting, LanguageSettingTemplate);
