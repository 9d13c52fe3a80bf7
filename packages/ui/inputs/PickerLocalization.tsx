import { AdapterDayjs } from '@mui/x-date-pickers/AdapterDayjs';
import { LocalizationProvider } from '@mui/x-date-pickers/LocalizationProvider';
import { enUS, jaJP } from '@mui/x-date-pickers/locales';
import dayjs from 'dayjs';
import type { ReactNode } from 'react';

const japanese = {
  localeText: {
    ...jaJP.components.MuiLocalizationProvider.defaultProps.localeText,
    // The library's own Japanese text means "upcoming".
    nextStepButtonLabel: '次へ',
  },
  dateFormats: { shortDate: 'M月D日', normalDate: 'M月D日', year: 'YYYY年' },
};
const english = { localeText: enUS.components.MuiLocalizationProvider.defaultProps.localeText };

/** MUI's texts, for what stands outside of a picker. */
export const pickerTexts = () => (dayjs.locale() === 'ja' ? japanese : english).localeText;

/** Part of each picker instead of the application's root, so that only screens with a picker load it. */
export function PickerLocalization({ children }: { children: ReactNode }) {
  const locale = dayjs.locale();
  return (
    <LocalizationProvider dateAdapter={AdapterDayjs} adapterLocale={locale} {...(locale === 'ja' && japanese)}>
      {children}
    </LocalizationProvider>
  );
}
