/*
 * Puts a translated title above a set of radio buttons and an error message below it. The ids of
 * both derive from one generated id, so that the group is named by its title and described by its
 * error.
 */
import Box from '@mui/material/Box';
import FormHelperText from '@mui/material/FormHelperText';
import { type Ref, useId } from 'react';
import { RadioButtons, type RadioButtonsProps } from '../inputs/RadioButtons';
import { FieldTitle, type TitleProps } from './FieldTitle';
import type { FieldError, Translate } from './fieldTypes';

interface RadioButtonsGroupProps extends Omit<RadioButtonsProps, 'error' | 'listItems' | 'ref'> {
  /** "gender" finds its title under "genderTitle". */
  title: string;
  listItems?: RadioButtonsProps['listItems'];
  error?: FieldError;
  titleProps?: TitleProps;
  t: Translate;
  /** Ignored: the screen itself puts the choice into its form. */
  ref?: Ref<HTMLElement>;
}

export function RadioButtonsGroup(props: RadioButtonsGroupProps) {
  // Here `title` is a translation key, not text to show. `listItems` falls back to an empty list,
  // so the group can render before its choices are known.
  const { title, listItems = [], error, titleProps, t, ref: _, ...rest } = props;
  const id = useId();

  return (
    <Box>
      <FieldTitle id={`${id}-title`} titleProps={titleProps}>
        {titleProps?.children ?? t(`${title}Title`)}
      </FieldTitle>
      <RadioButtons aria-labelledby={`${id}-title`} aria-describedby={error && `${id}-error`} {...rest} listItems={listItems} />
      {error && (
        <FormHelperText id={`${id}-error`} error>
          {error.message}
        </FormHelperText>
      )}
    </Box>
  );
}
