import dayjs, { type Dayjs } from 'dayjs';
import { readDate } from '../fields/dateText';
import { PickerTextField, type PickerTextFieldProps } from '../fields/PickerTextField';
import { PickerActions } from './PickerActions';
import { pickerTexts } from './PickerLocalization';

/** What both pickers share: a date or its text goes in, text in `inputFormat` or null comes out. */
export interface PickerInputProps extends Omit<PickerTextFieldProps, 'mask'> {
  value?: Dayjs | Date | string | null;
  onChange?: (value: string | null) => void;
  inputFormat?: string;
  /** Every "_" is one typed character. */
  mask?: string;
  /** Ignored: the helper line shows the error. */
  helperText?: unknown;
}

export function toDate(value: PickerInputProps['value'], inputFormat: string): Dayjs | null {
  if (!value) return null;
  const date = (typeof value === 'string' && readDate(value, inputFormat)) || dayjs(value);
  return date.isValid() ? date : null;
}

export function toText(date: Dayjs | null, inputFormat: string) {
  return date?.isValid() ? date.format(inputFormat) : null;
}

export const pickerSlots = { field: PickerTextField, actionBar: PickerActions };

/** `title` names the calendar for screen readers where it opens beside the field, without a title of its own. */
export function pickerSlotProps(title: 'datePickerToolbarTitle' | 'dateTimePickerToolbarTitle', field: PickerTextFieldProps) {
  return {
    popper: { 'aria-label': pickerTexts()[title] },
    // The picker passes these on to our field, though its types don't know them.
    field,
    calendarHeader: dayjs.locale() === 'ja' ? { format: 'YYYY年M月' } : undefined,
    // On hover the default background is too dark for the date to be read.
    day: { sx: { '&.Mui-selected:is(:focus, :hover)': { bgcolor: 'primary.main' } } },
  };
}
