/*
 * Builds a titled form field around a picker component. The wrapper settles one id for title and
 * input, takes the colours from the error entry, and hands the remaining props on to the picker.
 * Call it once per picker at module level: a call during rendering would create a new component
 * type each time, and React would remount the field.
 */
import Stack from '@mui/material/Stack';
import { type ComponentType, type ReactNode, useId } from 'react';
import type { TextFieldProps } from '../inputs/TextField';
import { FieldTitle, type TitleProps } from './FieldTitle';
import type { FieldError } from './fieldTypes';

interface PickerInputProps {
  placeholder?: string;
  error?: FieldError;
  textFieldProps?: TextFieldProps;
}

type PickerFieldProps<InputProps extends PickerInputProps> = InputProps & {
  title?: ReactNode;
  titleProps?: TitleProps;
};

/** A picker under its title, in the colours of a form field. */
export function pickerField<InputProps extends PickerInputProps>(Input: ComponentType<InputProps>) {
  return function PickerField({ title, titleProps, ...props }: PickerFieldProps<InputProps>) {
    // These are read but not taken out of `props`, so the picker still receives `error` itself.
    const { placeholder = '', error, textFieldProps = {} } = props;
    const generatedId = useId();
    // An id from the caller wins, and the title's `htmlFor` follows it.
    const id = textFieldProps.id ?? generatedId;
    // An entry without a message turns the field red too.
    const line = error ? 'error.main' : 'grey.600';

    return (
      <Stack useFlexGap spacing={2}>
        <FieldTitle htmlFor={id} titleProps={titleProps}>
          {title}
        </FieldTitle>
        <Input
          {...(props as unknown as InputProps)}
          placeholder={placeholder}
          textFieldProps={{
            ...textFieldProps,
            id,
            sx: [
              {
                // A label on the field's line must not touch the title.
                mt: textFieldProps.label ? 2 : 0,
                '& .MuiOutlinedInput-input': { py: 3 },
                '& .MuiInputLabel-root, & .MuiFormHelperText-root': { color: line },
              },
              error && { '& .MuiOutlinedInput-notchedOutline': { borderColor: 'error.main' } },
              textFieldProps.sx ?? [],
            ].flat(),
          }}
        />
      </Stack>
    );
  };
}
