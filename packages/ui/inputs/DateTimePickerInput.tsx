import { DateTimePicker, type DateTimePickerProps } from '@mui/x-date-pickers/DateTimePicker';
import { renderTimeViewClock } from '@mui/x-date-pickers/timeViewRenderers';
import type { Dayjs } from 'dayjs';
import { type ComponentProps, useState } from 'react';
import { PickerTextField } from '../fields/PickerTextField';
import { PickerLocalization } from './PickerLocalization';
import { type PickerInputProps, toDate, toText } from './pickerInput';

export type DateTimePickerInputProps = PickerInputProps &
  Omit<DateTimePickerProps, keyof PickerInputProps | 'format' | 'slots' | 'slotProps'>;

/** Takes over the first date that it is given and holds it from then on: callers convert what they store. */
export function DateTimePickerInput(props: DateTimePickerInputProps) {
  const { value, onChange, inputFormat = 'YYYY/MM/DD hh:mm a', mask = '____/__/__ __:__ __', ...others } = props;
  const { placeholder = inputFormat, error, textFieldProps, helperText: _, ...picker } = others;
  const [held, hold] = useState<Dayjs | null>(null);
  const [seen, setSeen] = useState<PickerInputProps['value']>(null);

  if (value !== seen) {
    setSeen(value);
    if (!held && value) hold(toDate(value, inputFormat));
  }

  return (
    <PickerLocalization>
      <DateTimePicker
        ampm
        ampmInClock
        viewRenderers={{ hours: renderTimeViewClock, minutes: renderTimeViewClock, meridiem: null }}
        {...picker}
        value={held}
        onChange={(chosen) => {
          hold(chosen);
          onChange?.(toText(chosen, inputFormat));
        }}
        format={inputFormat}
        slots={{ field: PickerTextField }}
        slotProps={{ field: { mask, placeholder, error, textFieldProps } as ComponentProps<typeof PickerTextField> }}
      />
    </PickerLocalization>
  );
}
