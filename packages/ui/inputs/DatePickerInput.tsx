/*
 * Wraps MUI's date picker so that callers deal in text instead of Day.js objects. The value is
 * parsed with `inputFormat` on the way in, and a chosen date is written with the same format on
 * the way out.
 */
import { DatePicker, type DatePickerProps } from '@mui/x-date-pickers/DatePicker';
import { useMemo } from 'react';
import { PickerLocalization } from './PickerLocalization';
import { type PickerInputProps, pickerSlotProps, pickerSlots, toDate, toText } from './pickerInput';

/**
 * Where both types have a key, PickerInputProps decides. The format, slots and slot props are left
 * out because the component sets them itself.
 */
type DatePickerInputProps = PickerInputProps & Omit<DatePickerProps, keyof PickerInputProps | 'format' | 'slots' | 'slotProps'>;

export function DatePickerInput(props: DatePickerInputProps) {
  // `helperText` is taken out here so that it doesn't reach the picker; it isn't displayed.
  const { value, onChange, inputFormat = 'YYYY/MM/DD', mask = '____/__/__', helperText: _, ...others } = props;
  const { placeholder = inputFormat, error, textFieldProps, ...picker } = others;
  // Keeps the same date object between renders until the text or the format changes.
  const date = useMemo(() => toDate(value, inputFormat), [value, inputFormat]);

  return (
    <PickerLocalization>
      <DatePicker
        {...picker}
        // By default it follows the phone's orientation, but the page is rotated back.
        orientation="portrait"
        value={date}
        onChange={(chosen) => onChange?.(toText(chosen, inputFormat))}
        format={inputFormat}
        slots={pickerSlots}
        slotProps={pickerSlotProps('datePickerToolbarTitle', { mask, placeholder, error, textFieldProps })}
      />
    </PickerLocalization>
  );
}
