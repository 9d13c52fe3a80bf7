import { OutlinedField, type OutlinedFieldProps } from './OutlinedField';

export interface TextFieldProps extends Omit<OutlinedFieldProps, 'inputSettings' | 'htmlInput'> {
  /** Settings of the frame around the input: adornments and the like. */
  InputProps?: OutlinedFieldProps['inputSettings'];
  /** Attributes of the input element. */
  inputProps?: OutlinedFieldProps['htmlInput'];
}

export function TextField({ InputProps, inputProps, sx = [], ...rest }: TextFieldProps) {
  return <OutlinedField {...rest} inputSettings={InputProps} htmlInput={inputProps} sx={[box, sx].flat()} />;
}

/** Only the field has a background. The line below it lies on the page, which may show an image. */
const box = { color: 'grey.300', minHeight: 'auto', mt: 2, mb: 5, '& > .MuiInputBase-root': { bgcolor: 'grey.50' } } as const;
