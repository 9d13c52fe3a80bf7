import { DateTimePickerField } from 'morvel-ui';
import { type ComponentProps, useState } from 'react';
import { DateUtil, parseJapaneseDateTime } from '~/data/dates/DateUtil';
import { useTranslator } from '~/locales/useTranslator';

interface DateTimeFieldProps {
  title: string;
  titleProps?: ComponentProps<typeof DateTimePickerField>['titleProps'];
  placeholder: string;
  /**
   * In milliseconds; null while the field is empty. NaN stands for a text that is no date: taken as null, it would be saved as
   * "none".
   */
  value: number | null;
  onChange: (moment: number | null) => void;
  error?: { message?: string };
  /** The field's label while its value is wrong. */
  errorLabel?: string;
  /** The date and time at which the picker of an empty field starts. */
  referenceDate?: ComponentProps<typeof DateTimePickerField>['referenceDate'];
}

/** A field for a date and a time. */
export function DateTimeField(props: DateTimeFieldProps) {
  const { title, titleProps, placeholder, value, onChange, error, errorLabel, referenceDate } = props;
  const { t } = useTranslator();
  const [isTyping, setIsTyping] = useState(false);
  // The calendar keeps the first date that it was given, and then what is chosen. When another one comes from outside, say
  // after a change on another device, a new `key` remounts it: the old calendar would bring its old day back.
  const [calendar, setCalendar] = useState({ moment: value, number: 0 });
  if (!Object.is(calendar.moment, value)) setCalendar({ moment: value, number: calendar.number + 1 });

  function change(moment: number | null) {
    setCalendar((current) => ({ ...current, moment }));
    onChange(moment);
  }

  const isUnreadable = Number.isNaN(value);
  // A date that is still being typed isn't wrong yet.
  const shownError = isUnreadable && isTyping ? undefined : (error ?? (isUnreadable ? {} : undefined));
  const text = (value && DateUtil.formatPicked(value)) || '';
  return (
    <DateTimePickerField
      key={calendar.number}
      title={title}
      titleProps={titleProps}
      placeholder={placeholder}
      referenceDate={referenceDate}
      value={text}
      onChange={(picked) => change(parseJapaneseDateTime(picked)?.getTime() ?? null)}
      error={shownError}
      textFieldProps={{
        fullWidth: true,
        label: shownError && (errorLabel ?? t('error')),
        inputProps: { value: text },
        onFocus: () => setIsTyping(true),
        onBlur: () => setIsTyping(false),
        // Runs before the picker's own `onChange`, which sets the date if the text is one.
        onChangeCapture: ({ target }) => change(/\d/.test((target as HTMLInputElement).value) ? Number.NaN : null),
      }}
    />
  );
}
