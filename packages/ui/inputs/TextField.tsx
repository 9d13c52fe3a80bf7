import { joinSx } from '../joinSx';
import { OutlinedField, type OutlinedFieldProps } from './OutlinedField';

export interface TextFieldProps extends Omit<OutlinedFieldProps, 'inputSettings' | 'htmlInput'> {
  /** Settings of the frame around the input: adornments and the like. */
  InputProps?: OutlinedFieldProps['inputSettings'];
  /** Attributes of the input element. */
  inputProps?: OutlinedFieldProps['htmlInput'];
}

export function TextField({ InputProps, inputProps, sx, ...rest }: TextFieldProps) {
  return (
    <OutlinedField
      {...rest}
      inputSettings={InputProps}
      htmlInput={inputProps}
      sx={joinSx({ bgcolor: 'grey.50', color: 'grey.300', minHeight: 'auto', borderRadius: 1, mt: 2, mb: 5 }, sx)}
    />
  );
}
