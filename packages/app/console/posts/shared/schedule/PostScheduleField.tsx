/*
 * Lets an artist type or pick the time of a post and hands it up in milliseconds, or as null when
 * there is none. Each change of the text first reports the field as unreadable if it holds a
 * digit; `take` then withdraws that when it receives a date. The parent owns both the moment and
 * the flag. Only the focus is kept here, to hold back the error until typing has ended.
 */
import Box from '@mui/material/Box';
import { useState } from 'react';
import { DateTimePickerField } from 'morvel-ui';
import { DateUtil, parseJapaneseDateTime } from '~/data/dates/DateUtil';
import { useTranslator } from '~/locales/useTranslator';

interface PostScheduleFieldProps {
  value: number | null;
  onChange: (moment: number | null) => void;
  /** Something is typed that names no date. Taken for an empty field, it would publish the post at once. */
  isUnreadable: boolean;
  onUnreadable: (isUnreadable: boolean) => void;
}

export function PostScheduleField({ value, onChange, isUnreadable, onUnreadable }: PostScheduleFieldProps) {
  const { t } = useTranslator('consolePostCreate');
  const [isTyping, setIsTyping] = useState(false);
  const isWrong = isUnreadable && !isTyping;
  const text = DateUtil.formatPicked(value) ?? '';

  function take(picked: string | null) {
    // With null, the flag stays as the capture handler set it: true for a text such as "12/",
    // false for a cleared field.
    if (picked) onUnreadable(false);
    onChange(parseJapaneseDateTime(picked)?.getTime() ?? null);
  }

  return (
    <Box sx={{ width: '100%' }}>
      <DateTimePickerField
        title={t('publishedAtLabel')}
        placeholder={t('publishedAtPlaceholder')}
        value={text}
        onChange={take}
        error={isWrong ? {} : undefined}
        textFieldProps={{
          fullWidth: true,
          label: isWrong ? t('error') : undefined,
          inputProps: { value: text },
          onFocus: () => setIsTyping(true),
          onBlur: () => setIsTyping(false),
          // Comes before `take`, which knows better.
          onChangeCapture: ({ target }) => onUnreadable(/\d/.test((target as HTMLInputElement).value)),
        }}
      />
    </Box>
  );
}
