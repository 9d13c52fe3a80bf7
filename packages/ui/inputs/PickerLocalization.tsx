import { AdapterDayjs } from '@mui/x-date-pickers/AdapterDayjs';
import { LocalizationProvider } from '@mui/x-date-pickers/LocalizationProvider';
import { enUS, jaJP } from '@mui/x-date-pickers/locales';
import dayjs from 'dayjs';
import type { ReactNode } from 'react';

/** MUI's texts for pickers, by Day.js locale. */
const languages = {
  en: { localeText: enUS.components.MuiLocalizationProvider.defaultProps.localeText },
  ja: {
    localeText: {
      ...jaJP.components.MuiLocalizationProvider.defaultProps.localeText,
      // MUI's own Japanese text means "upcoming".
      nextStepButtonLabel: '次へ',
    },
    dateFormats: { shortDate: 'M月D日', normalDate: 'M月D日', year: 'YYYY年' },
  },
};
const current = () => languages[dayjs.locale() as keyof typeof languages];

/** The current texts, for use outside of a picker. */
export const pickerTexts = () => current().localeText;

/** Sets a picker's language. Part of each picker, not of the application's root, so that only screens with a picker load it. */
export function PickerLocalization({ children }: { children: ReactNode }) {
  return (
    <LocalizationProvider dateAdapter={AdapterDayjs} adapterLocale={dayjs.locale()} {...current()}>
      {children}
    </LocalizationProvider>
  );
}
