import IconButton from '@mui/material/IconButton';
import InputAdornment from '@mui/material/InputAdornment';
import useMediaQuery from '@mui/material/useMediaQuery';
import { useIsValidValue, usePickerContext, usePickerTranslations } from '@mui/x-date-pickers/hooks';
import { useState } from 'react';
import { useCloseOnBack } from '../feedback/useCloseOnBack';
import { Calendar } from '../icons/Calendar';
import { Close } from '../icons/Close';
import { TextField, type TextFieldProps } from '../inputs/TextField';
import { parseDateMask, readDate } from './dateText';
import { blankLine, type FieldError } from './fieldTypes';
import { emptySlot } from './mask';
import { useMaskedInput } from './useMaskedInput';

export interface PickerTextFieldProps {
  mask: string;
  placeholder?: string;
  error?: FieldError;
  /** `inputProps.value` replaces the picker's text, for screens that write dates in their own way. */
  textFieldProps?: TextFieldProps;
}

/** The text field of the date pickers. MUI's own field edits a date section by section and can't show other texts. */
export function PickerTextField({ mask, placeholder, error, textFieldProps = {} }: PickerTextFieldProps) {
  const picker = usePickerContext();
  const isValidValue = useIsValidValue();
  const translations = usePickerTranslations();
  const [slots] = useState(() => parseDateMask(mask, picker.fieldFormat));
  // The typed text, as long as it isn't a whole date.
  const [draft, setDraft] = useState('');

  const { value, fieldFormat } = picker;
  const dateText = value?.isValid() ? value.format(fieldFormat) : '';
  const ownText = textFieldProps.inputProps?.value;
  const text = dateText ? (ownText ?? dateText) : draft || (ownText ?? '');
  const isUnreadable = !dateText && draft !== '' && !draft.includes(emptySlot);
  const hasMouse = useMediaQuery('@media (pointer: fine)');
  const isMobile = picker.variant === 'mobile';
  // Keeps what was chosen, as a tap beside the calendar does.
  const close = () => picker.setValue(value, { skipPublicationIfPristine: true, source: 'view' });
  useCloseOnBack(picker.open && isMobile ? close : undefined);
  // On a phone a tap opens the calendar, which is easier than typing a date.
  const opensOnTap = isMobile && !hasMouse && !picker.disabled && !picker.readOnly;

  const masked = useMaskedInput(slots, (event) => {
    const typed = event.target.value;
    const date = readDate(typed, fieldFormat);
    setDraft(date ? '' : typed);
    if (date || value) picker.setValue(date, { changeImportance: 'set', source: 'field' });
  });

  return (
    <TextField
      error={Boolean(error) || isUnreadable || !isValidValue(value)}
      helperText={error?.message || blankLine}
      disabled={picker.disabled}
      name={picker.name}
      {...textFieldProps}
      ref={picker.rootRef}
      InputProps={{
        // The calendar opens right below the frame, not below the helper line.
        ref: picker.triggerRef,
        endAdornment: (
          <InputAdornment position="end">
            {opensOnTap && dateText && (
              <IconButton size="small" aria-label={translations.fieldClearLabel} onClick={picker.clearValue}>
                <Close fontSize="small" />
              </IconButton>
            )}
            <IconButton
              edge="end"
              size="small"
              disabled={picker.disabled || picker.readOnly}
              aria-label={translations.openDatePickerDialogue(dateText || null)}
              onClick={() => picker.setOpen(true)}
            >
              <Calendar fontSize="small" />
            </IconButton>
          </InputAdornment>
        ),
        ...textFieldProps.InputProps,
      }}
      inputProps={{
        readOnly: opensOnTap || picker.readOnly,
        onClick: opensOnTap ? () => picker.setOpen(true) : undefined,
        ...textFieldProps.inputProps,
        ...masked,
        value: text,
        placeholder,
      }}
    />
  );
}
