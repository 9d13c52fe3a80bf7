import useMediaQuery from '@mui/material/useMediaQuery';
import { DateTimePicker, type DateTimePickerProps } from '@mui/x-date-pickers/DateTimePicker';
import { renderTimeViewClock } from '@mui/x-date-pickers/timeViewRenderers';
import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { landscapePhone } from '../themes/landscapePhone';
import { PickerLocalization } from './PickerLocalization';
import { type PickerInputProps, pickerSlotProps, pickerSlots, toDate, toText } from './pickerInput';

type DateTimePickerInputProps = PickerInputProps &
  Omit<DateTimePickerProps, keyof PickerInputProps | 'format' | 'slots' | 'slotProps'>;

/** On these screens the time is chosen beside the calendar, on others on a clock after it. */
const hasRoomForBoth = '@media (pointer: fine) and (min-width: 560px)';

/**
 * The buttons for am and pm. On touch screens they keep their hover style after a tap, in which their text must be readable
 * too.
 */
const amPmButtons = {
  '& .MuiClock-amButton, & .MuiClock-pmButton': {
    height: 36,
    p: 0,
    '&.Mui-selected:hover': { bgcolor: 'primary.main' },
    '&.Mui-selected > .MuiTypography-root': { color: 'white' },
  },
};

const clock = { hours: renderTimeViewClock, minutes: renderTimeViewClock, meridiem: null };

/** A date and time picker, uncontrolled once it has a value: it ignores later ones, since callers convert what they store. */
export function DateTimePickerInput(props: DateTimePickerInputProps) {
  const { value, onChange, inputFormat = 'YYYY/MM/DD hh:mm a', mask = '____/__/__ __:__ __', ...others } = props;
  const { placeholder = inputFormat, error, textFieldProps, helperText: _, ...picker } = others;
  // On a rotated page the clock's hand wouldn't follow the finger.
  const hasColumns = useMediaQuery(`${hasRoomForBoth}, ${landscapePhone}`);
  const [date, setDate] = useState<Dayjs | null>(null);
  const [lastValue, setLastValue] = useState<PickerInputProps['value']>(null);

  if (value !== lastValue) {
    setLastValue(value);
    if (!date && value) setDate(toDate(value, inputFormat));
  }

  return (
    <PickerLocalization>
      <DateTimePicker
        ampm
        ampmInClock
        desktopModeMediaQuery={hasRoomForBoth}
        viewRenderers={hasColumns ? undefined : clock}
        {...picker}
        value={date}
        onChange={(chosen) => {
          setDate(chosen);
          onChange?.(toText(chosen, inputFormat));
        }}
        format={inputFormat}
        slots={pickerSlots}
        slotProps={{
          ...pickerSlotProps('dateTimePickerToolbarTitle', { mask, placeholder, error, textFieldProps }),
          layout: { sx: amPmButtons },
        }}
      />
    </PickerLocalization>
  );
}
