/*
 * Shows the bare inputs of morvel-ui, without the titles that form fields add. Text fields keep
 * their own value, while Tickets and Dates hold the state for the selects and pickers. Since most
 * of these inputs have no visible label, they are given an aria-label instead.
 */
import { DatePickerInput, DateTimePickerInput, Search, Select, TextField } from 'morvel-ui';
import { useState } from 'react';
import { Example } from '../Example';
import { localize, longText, longWord } from '../texts';

/**
 * The values are strings, so an initial value has to be one too: "2" selects the entry labelled "2
 * tickets" in English.
 */
const tickets = ['1', '2', '3'].map((value) => ({ value, label: localize(`${value}枚`, `${value} tickets`) }));
const tooMany = localize('枚数が多すぎます', 'Too many tickets');
const caption = localize('枚数', 'Number of tickets');

/**
 * The order of the props matters. The list and the aria-label stand before the spread, so a caller
 * may replace them; value and onChange stand after it, so the state wins. The value from props is
 * only the starting point, and a later change of it would not be taken over.
 */
function Tickets(props: Partial<Parameters<typeof Select>[0]>) {
  const [value, setValue] = useState(props.value);
  return <Select listItems={tickets} aria-label={caption} {...props} value={value} onChange={setValue} />;
}

interface DatesProps {
  picker: typeof DatePickerInput | typeof DateTimePickerInput;
  /**
   * Text in the picker's own format, such as 2023/04/01, with the time added for the date and time
   * picker.
   */
  initial?: string;
  error?: { message: string };
  disabled?: boolean;
}

/**
 * The picker is renamed because JSX takes a lower-case tag for an HTML element. It and initial are
 * taken out of the props, so only error and disabled are passed on.
 */
function Dates({ picker: Picker, initial, ...props }: DatesProps) {
  // Without an initial date the state starts as undefined; null is allowed as well because the
  // picker may report it.
  const [value, setValue] = useState<string | null | undefined>(initial);
  return (
    <Picker
      {...props}
      value={value}
      onChange={setValue}
      textFieldProps={{ inputProps: { 'aria-label': localize('公開日', 'Release date') } }}
    />
  );
}

export function Section() {
  // Given to the text fields that have no label. The two nickname fields have one and go without
  // it.
  const name = { 'aria-label': localize('お名前', 'Your name') };
  return (
    <>
      <Example title="TextField" stacked>
        <TextField fullWidth placeholder={localize('やまだ はなこ', 'Hanako Yamada')} inputProps={name} />
        <TextField fullWidth defaultValue={longText} inputProps={name} />
        <TextField fullWidth error helperText={localize('入力してください', 'Fill this in')} inputProps={name} />
        <TextField fullWidth disabled defaultValue={localize('やまだ はなこ', 'Hanako Yamada')} inputProps={name} />
        <TextField fullWidth multiline minRows={3} defaultValue={`${longText}\n${longWord}`} inputProps={name} />
        <TextField label={localize('ニックネーム', 'Nickname')} />
        <TextField label={localize('ニックネーム', 'Nickname')} defaultValue="Hana" />
      </Example>
      <Example title="Search" stacked>
        <Search fullWidth placeholder={localize('アーティストを探す', 'Find an artist')} />
      </Example>
      <Example title="Select">
        <Tickets value="2" />
        <Tickets placeholder={localize('選択してください', 'Choose')} />
        <Tickets value="2" disabled />
        <Tickets error helperText={tooMany} />
        <Tickets value="1" formControlProps={{ sx: { minWidth: 89, minHeight: 'auto' } }} />
        <Select listItems={[{ value: 'long', label: longText }]} aria-label={caption} formControlProps={{ sx: { width: 280 } }} />
      </Example>
      <Example title="DatePickerInput">
        <Dates picker={DatePickerInput} />
        <Dates picker={DatePickerInput} initial="2023/04/01" />
        <Dates picker={DatePickerInput} error={{ message: localize('日付を入力してください', 'Enter a date') }} />
        <Dates picker={DatePickerInput} initial="2023/04/01" disabled />
      </Example>
      <Example title="DateTimePickerInput">
        <Dates picker={DateTimePickerInput} />
        <Dates picker={DateTimePickerInput} initial={localize('2023/04/01 03:05 午後', '2023/04/01 03:05 pm')} />
      </Example>
    </>
  );
}
