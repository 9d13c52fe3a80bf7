/*
 * Builds the date field by passing the date input to `pickerField`.
 */
import { DatePickerInput } from '../inputs/DatePickerInput';
import { pickerField } from './pickerField';

export const DatePickerField = pickerField(DatePickerInput);
