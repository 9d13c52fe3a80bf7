import { type ChangeEventHandler, type ComponentProps, type Ref, useId, useState } from 'react';
import { TextField, type TextFieldProps } from '../inputs/TextField';
import { FieldTitle, type TitleProps } from './FieldTitle';
import { blankLine, type FieldError, type Translate } from './fieldTypes';
import { emptySlot, parseMask } from './mask';
import { useMaskedInput } from './useMaskedInput';

interface MaskedInputFieldProps extends Omit<TextFieldProps, 'error' | 'ref' | 'onChange' | 'inputProps'> {
  /** "0" takes a digit, "a" a letter, digit or underscore; everything else is literal. Fixed at the first render. */
  mask: string;
  /** Stands in the places that are still empty. */
  placeholderChar?: string;
  inputProps?: ComponentProps<'input'>;
  onChange?: ChangeEventHandler<HTMLInputElement>;
  error?: FieldError;
  titleProps?: TitleProps;
  textFieldProps?: TextFieldProps;
  t: Translate;
  ref?: Ref<HTMLInputElement>;
}

/** A text field for numbers of a known shape. Its value is what it shows, the empty places included. */
export function MaskedInputField(props: MaskedInputFieldProps) {
  const {
    mask,
    placeholderChar = emptySlot,
    inputProps,
    onChange,
    error,
    titleProps,
    textFieldProps = {},
    t,
    ref,
    ...rest
  } = props;
  const [slots] = useState(() => parseMask(mask));
  const masked = useMaskedInput(slots, onChange, placeholderChar);
  const generatedId = useId();
  const id = textFieldProps.id ?? rest.id ?? generatedId;
  const title = titleProps?.children ?? t(`${rest.name}Title`);
  const onlyDigits = slots.every((slot) => typeof slot === 'string' || !slot.test('a'));

  return (
    <>
      <FieldTitle htmlFor={id} titleProps={titleProps}>
        {title}
      </FieldTitle>
      <TextField
        {...rest}
        error={Boolean(error)}
        helperText={error?.message || blankLine}
        fullWidth
        {...textFieldProps}
        id={id}
        inputRef={ref}
        onChange={undefined}
        inputProps={{
          inputMode: onlyDigits ? 'numeric' : undefined,
          'aria-label': title ? undefined : rest.placeholder,
          ...inputProps,
          ...masked,
        }}
      />
    </>
  );
}
