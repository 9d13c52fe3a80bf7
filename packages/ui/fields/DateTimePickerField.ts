/*
 * Builds the date and time field by passing its input to `pickerField`.
 */
import { DateTimePickerInput } from '../inputs/DateTimePickerInput';
import { pickerField } from './pickerField';

export const DateTimePickerField = pickerField(DateTimePickerInput);
