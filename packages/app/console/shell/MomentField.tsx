import { DateTimePickerField } from 'morvel-ui';
import { type ComponentProps, useState } from 'react';
import { DateUtil, parseJapaneseDateTime } from '~/data/dates/DateUtil';
import { useTranslator } from '~/locales/useTranslator';

interface MomentFieldProps {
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
  /** Where the clock of an empty field begins. */
  referenceDate?: ComponentProps<typeof DateTimePickerField>['referenceDate'];
}

/** A day and a time. */
export function MomentField(props: MomentFieldProps) {
  const { title, titleProps, placeholder, value, onChange, error, errorLabel, referenceDate } = props;
  const { t } = useTranslator();
  const [isTyping, setIsTyping] = useState(false);
  // The calendar keeps the first date that it was given, and then what is chosen. Another one, say from the server after
  // the artist has changed it on another device, needs a new calendar: the old one would bring its old day back.
  const [calendar, setCalendar] = useState({ moment: value, number: 0 });
  if (!Object.is(calendar.moment, value)) setCalendar({ moment: value, number: calendar.number + 1 });

  function change(moment: number | null) {
    setCalendar((current) => ({ ...current, moment }));
    onChange(moment);
  }

  const isUnreadable = Number.isNaN(value);
  // A date that is still being typed isn't wrong yet.
  const fault = isUnreadable && isTyping ? undefined : (error ?? (isUnreadable ? {} : undefined));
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
      error={fault}
      textFieldProps={{
        fullWidth: true,
        label: fault && (errorLabel ?? t('error')),
        inputProps: { value: text },
        onFocus: () => setIsTyping(true),
        onBlur: () => setIsTyping(false),
        // Runs before the picker's own `onChange`, which sets the date if the text is one.
        onChangeCapture: ({ target }) => change(/\d/.test((target as HTMLInputElement).value) ? Number.NaN : null),
      }}
    />
  );
}
