import { DatePickerInput, DateTimePickerInput, Search, Select, TextField } from 'morvel-ui';
import { useState } from 'react';
import { Example } from '../Example';
import { longText, longWord, say } from '../texts';

const tickets = ['1', '2', '3'].map((value) => ({ value, label: say(`${value}枚`, `${value} tickets`) }));
const tooMany = say('枚数が多すぎます', 'Too many tickets');
const caption = say('枚数', 'Number of tickets');

function Tickets(props: Partial<Parameters<typeof Select>[0]>) {
  const [value, choose] = useState(props.value);
  return <Select listItems={tickets} aria-label={caption} {...props} value={value} onChange={choose} />;
}

interface DatesProps {
  picker: typeof DatePickerInput | typeof DateTimePickerInput;
  initial?: string;
  error?: { message: string };
  disabled?: boolean;
}

function Dates({ picker: Picker, initial, ...props }: DatesProps) {
  const [value, choose] = useState<string | null | undefined>(initial);
  return (
    <Picker
      {...props}
      value={value}
      onChange={choose}
      textFieldProps={{ inputProps: { 'aria-label': say('公開日', 'Release date') } }}
    />
  );
}

export function Section() {
  const name = { 'aria-label': say('お名前', 'Your name') };
  return (
    <>
      <Example title="TextField" stacked>
        <TextField fullWidth placeholder={say('やまだ はなこ', 'Hanako Yamada')} inputProps={name} />
        <TextField fullWidth defaultValue={longText} inputProps={name} />
        <TextField fullWidth error helperText={say('入力してください', 'Fill this in')} inputProps={name} />
        <TextField fullWidth disabled defaultValue={say('やまだ はなこ', 'Hanako Yamada')} inputProps={name} />
        <TextField fullWidth multiline minRows={3} defaultValue={`${longText}\n${longWord}`} inputProps={name} />
        <TextField label={say('ニックネーム', 'Nickname')} />
        <TextField label={say('ニックネーム', 'Nickname')} defaultValue="Hana" />
      </Example>
      <Example title="Search" stacked>
        <Search fullWidth placeholder={say('アーティストを探す', 'Find an artist')} />
      </Example>
      <Example title="Select">
        <Tickets value="2" />
        <Tickets placeholder={say('選択してください', 'Choose')} />
        <Tickets value="2" disabled />
        <Tickets error helperText={tooMany} />
        <Tickets value="1" formControlProps={{ sx: { minWidth: 89, minHeight: 'auto' } }} />
        <Select listItems={[{ value: 'long', label: longText }]} aria-label={caption} formControlProps={{ sx: { width: 280 } }} />
      </Example>
      <Example title="DatePickerInput">
        <Dates picker={DatePickerInput} />
        <Dates picker={DatePickerInput} initial="2023/04/01" />
        <Dates picker={DatePickerInput} error={{ message: say('日付を入力してください', 'Enter a date') }} />
        <Dates picker={DatePickerInput} initial="2023/04/01" disabled />
      </Example>
      <Example title="DateTimePickerInput">
        <Dates picker={DateTimePickerInput} />
        <Dates picker={DateTimePickerInput} initial={say('2023/04/01 03:05 午後', '2023/04/01 03:05 pm')} />
      </Example>
    </>
  );
}
