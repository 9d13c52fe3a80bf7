/*
 * Draws a title, a text field and a helper line that shows the error message or else `blankLine`.
 * Props meant for the field are applied first and `textFieldProps` after them, while the id and
 * placeholder are settled beforehand.
 */
import { type Ref, useId } from 'react';
import { TextField, type TextFieldProps } from '../inputs/TextField';
import { FieldTitle, type TitleProps } from './FieldTitle';
import { blankLine, type FieldError, type Translate } from './fieldTypes';

interface TextInputFieldProps extends Omit<TextFieldProps, 'error' | 'ref'> {
  error?: FieldError;
  titleProps?: TitleProps;
  /** Settings of the text field itself, which override all others. */
  textFieldProps?: TextFieldProps;
  t: Translate;
  ref?: Ref<HTMLInputElement>;
}

/** A text field under its title. Both texts come from the field's name: "emailTitle", "emailPlaceholder". */
export function TextInputField(props: TextInputFieldProps) {
  const { error, titleProps, textFieldProps = {}, t, ref, ...rest } = props;
  const { name, disabled } = rest;
  const generatedId = useId();
  // Title and input must share this id, or a tap on the title wouldn't focus the input. It is
  // therefore set again after `textFieldProps` is spread.
  const id = textFieldProps.id ?? rest.id ?? generatedId;
  const title = titleProps?.children ?? t(`${name}Title`);
  // Also serves as the accessible name when the title is empty.
  const placeholder = textFieldProps.placeholder ?? t(`${name}Placeholder`);

  return (
    <>
      <FieldTitle htmlFor={id} color={disabled ? 'text.disabled' : 'text.secondary'} titleProps={titleProps}>
        {title}
      </FieldTitle>
      <TextField
        inputRef={ref}
        {...rest}
        error={Boolean(error)}
        helperText={error?.message || blankLine}
        fullWidth
        {...textFieldProps}
        id={id}
        placeholder={placeholder}
        inputProps={{ 'aria-label': title ? undefined : placeholder, ...rest.inputProps, ...textFieldProps.inputProps }}
      />
    </>
  );
}
