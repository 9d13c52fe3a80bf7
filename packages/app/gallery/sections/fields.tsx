/*
 * Shows the form fields of morvel-ui in their usual states: filled, disabled, read-only and with
 * an error. Small wrappers hold the value for fields that are controlled, while the text fields
 * are left to keep their own. Labels reach the fields through t, which asks the table in this
 * module first and the gallery's shared texts second. Upload handlers answer with fixed results,
 * so nothing is sent anywhere.
 */
import InputAdornment from '@mui/material/InputAdornment';
import {
  AvatarUploadField,
  CheckboxButtonField,
  DatePickerField,
  DateTimePickerField,
  Dropzone,
  FileUploader,
  FormButton,
  IconButton,
  MaskedInputField,
  RadioButtonsGroup,
  SearchInputField,
  TextInputField,
  ToggleInputField,
} from 'morvel-ui';
import { useState } from 'react';
import { Example } from '../Example';
import { picture } from '../pictures';
import { t as fieldText, localize, longText } from '../texts';

/**
 * Labels by key. The keys join a name given to a field below with an ending such as Title or
 * Placeholder: the field named card goes with cardTitle, keyword with keywordPlaceholder. There is
 * no entry for email or name, so lookups for those fields are left to the shared texts.
 */
const texts: Record<string, string> = {
  cardTitle: localize('カード番号', 'Card number'),
  expiryTitle: localize('有効期限', 'Expiry'),
  radiusTitle: localize('半径', 'Radius'),
  codePlaceholder: localize('認証コード', 'Code'),
  codeTitle: '',
  keywordPlaceholder: localize('キーワード', 'Keyword'),
  acceptTitle: localize('ルール', 'Rules'),
  avatarPathTitle: localize('写真を変更', 'Change picture'),
  genderTitle: localize('性別', 'Gender'),
  selectFile: localize('ファイルを選択', 'Select file'),
  dropzoneErrorTitle: localize('アップロードエラー', 'Upload error'),
  dropzoneErrorDescription: localize(
    'エラーメッセージを確認し、再度アップロードしてください',
    'Check the error message and upload again',
  ),
};
/**
 * The local table wins over the shared one. With ?? only a missing entry falls through, so any
 * string put in the table counts, whatever it holds; || would treat an empty one as missing. For
 * example, cardTitle is answered here, while a key starting with email goes on to fieldText.
 */
const t = (key: string) => texts[key] ?? fieldText(key);

/**
 * One error object for all the fields that show a failed state. Its shape is also the type of the
 * error prop in the wrappers below, through typeof, so adding or removing a member changes what
 * they accept.
 */
const missing = { type: 'required', message: localize('入力してください', 'Fill this in') };
/**
 * The value is what Choice keeps in its state, the label is what the reader sees. Values must stay
 * distinct for the choice to be told apart.
 */
const genders = [
  { value: 'male', label: localize('男性', 'Male') },
  { value: 'female', label: localize('女性', 'Female') },
];
/**
 * Serves as the result of the avatar and image uploads and as the picture already set in the
 * second avatar field, whose box has the same 146 by 146 size.
 */
const portrait = picture(146, 146);

/**
 * Keeps the chosen value so that the group can be controlled. The spread comes first, so the
 * title, list, value and handler written after it can't be overridden by props.
 */
function Choice(props: { row?: boolean; error?: typeof missing }) {
  const [value, setValue] = useState('');
  return <RadioButtonsGroup {...props} title="gender" t={t} listItems={genders} value={value} onChange={setValue} />;
}

/**
 * Puts the current value into the field's title, which makes visible the exact string the picker
 * reports after a change. In English it starts as "Published at: 2023/04/01 03:05 pm".
 */
function Moment({ error, title, label }: { error?: typeof missing; title: string; label?: string }) {
  const [value, setValue] = useState<string | null>('2023/04/01 03:05 pm');
  return (
    <DateTimePickerField
      title={`${title}: ${value}`}
      value={value}
      onChange={setValue}
      error={error}
      textFieldProps={{ label }}
    />
  );
}

/**
 * Works like Moment but starts from null, the state of a date not yet picked. The template string
 * prints that as the word null, so the title first reads "Birthday: null" in English.
 */
function Day({ error, title }: { error?: typeof missing; title: string }) {
  const [value, setValue] = useState<string | null>(null);
  return (
    <DatePickerField title={`${title}: ${value}`} placeholder="1999/09/09" value={value} onChange={setValue} error={error} />
  );
}

/**
 * Starts switched on. The handler ignores the event and takes the new state from the second
 * argument, so it doesn't have to invert the old one.
 */
function Toggle(props: { readOnly?: boolean; description: string }) {
  const [checked, setChecked] = useState(true);
  return (
    <ToggleInputField
      content={{ title: localize('メンバー限定', 'Members only'), description: props.description }}
      checked={checked}
      readOnly={props.readOnly}
      onChange={(_, now) => setChecked(now)}
    />
  );
}

/**
 * The text fields come as variations on the same few names, so differences on the page stem from
 * the other props. The two avatar fields cover both outcomes of a click: the first resolves to a
 * file address, the second to undefined, meaning no new picture. The audio uploader is frozen at a
 * progress of 40 together with its error, and the vertical one is disabled while it already has a
 * resource.
 */
export function Section() {
  return (
    <>
      <Example title="TextInputField" stacked>
        <TextInputField name="email" t={t} type="email" />
        <TextInputField name="name" t={t} error={missing} />
        <TextInputField name="name" t={t} disabled defaultValue={localize('やまだ はなこ', 'Hanako Yamada')} />
        <TextInputField name="code" t={t} />
        <TextInputField
          name="name"
          t={t}
          type="textarea"
          titleProps={{ variant: 'h5', color: 'text.primary', children: localize('自己紹介', 'About you') }}
          textFieldProps={{ multiline: true, minRows: 3, defaultValue: longText }}
        />
        <TextInputField
          name="email"
          t={t}
          textFieldProps={{
            InputProps: {
              endAdornment: (
                <InputAdornment position="end">
                  <IconButton.Close size="small" edge="end" />
                </InputAdornment>
              ),
            },
          }}
        />
      </Example>
      <Example title="MaskedInputField" stacked>
        <MaskedInputField name="card" t={t} mask="0000 0000 0000 0000" placeholder="0000 0000 0000 0000" />
        <MaskedInputField name="expiry" t={t} mask="00/00" placeholder="MM/YY" error={missing} />
        <MaskedInputField name="radius" t={t} mask="000km" placeholder="100km" defaultValue="50" />
      </Example>
      <Example title="SearchInputField" stacked>
        <SearchInputField name="keyword" t={t} />
        <SearchInputField name="keyword" t={t} textFieldProps={{ sx: { width: 240 } }} />
        <SearchInputField name="keyword" t={t} error={missing} defaultValue={longText} />
      </Example>
      <Example title="CheckboxButtonField" stacked>
        <CheckboxButtonField name="accept" t={t} label={localize('ルールを守ります', 'I keep to the rules')} />
        <CheckboxButtonField name="accept" t={t} label={longText} error={missing} />
      </Example>
      <Example title="RadioButtonsGroup" stacked>
        <Choice row />
        <Choice error={missing} />
      </Example>
      <Example title="ToggleInputField" stacked>
        <Toggle description={longText} />
        <Toggle description={localize('変更できません', 'Cannot be changed')} readOnly />
      </Example>
      <Example title="DatePickerField and DateTimePickerField" stacked>
        <Day title={localize('誕生日', 'Birthday')} />
        <Day title={localize('誕生日', 'Birthday')} error={missing} />
        <Moment title={localize('公開日時', 'Published at')} />
        <Moment title={localize('公開日時', 'Published at')} error={missing} />
        <Moment title={localize('公開日時', 'Published at')} error={missing} label={localize('エラー', 'Error')} />
      </Example>
      <Example title="AvatarUploadField">
        <AvatarUploadField name="avatarPath" t={t} onClick={async () => ({ fileUrl: portrait })} />
        <AvatarUploadField
          name="avatarPath"
          t={t}
          onClick={async () => undefined}
          avatarProps={{ src: portrait, sx: { width: 146, height: 146 } }}
          error={missing}
        />
      </Example>
      <Example title="FileUploader" stacked>
        <FileUploader
          t={t}
          content={{ title: localize('サムネイル', 'Thumbnail') }}
          shape="square"
          fileUploadInfo={{
            type: 'image',
            description: localize('1000px x 1000px\nJPEGまたはPNG 10MB以下', '1000px x 1000px\nJPEG or PNG, 10 MB or less'),
            // Ignores the dropped file and resolves at once with the ready picture, so the field
            // goes through its success path without a server.
            onDrop: async () => ({ imageUrl: portrait }),
          }}
        />
        <FileUploader
          t={t}
          content={{ title: localize('コレクション', 'Collection') }}
          shape="collection"
          fileUploadInfo={{
            type: 'image',
            description: localize('1000px x 560px\nJPEGまたはPNG 10MB以下', '1000px x 560px\nJPEG or PNG 10MB or less'),
            // Returns the same square picture as above, though the description speaks of 1000 by
            // 560, so this shape is seen with a picture of another ratio.
            onDrop: async () => ({ imageUrl: portrait }),
          }}
        />
        <FileUploader
          t={t}
          content={{ title: localize('音声', 'Audio') }}
          error
          fileUploadInfo={{ type: 'audio', progress: 40, onDrop: async () => ({ resourceName: 'rehearsal.mp3' }) }}
        />
        <FileUploader
          t={t}
          variant="vertical"
          disabled
          content={{ title: localize('動画', 'Video') }}
          resource={{ resourceName: 'rehearsal.mp4' }}
          fileUploadInfo={{ type: 'video', onDrop: async () => undefined }}
        />
      </Example>
      <Example title="Dropzone, taking files itself" stacked>
        <Dropzone dropzone type="image" t={t} description={localize('ここにドロップ', 'Drop it here')} onDrop={() => undefined} />
        <Dropzone
          dropzone
          disabled
          type="image"
          t={t}
          description={localize('ここにドロップ', 'Drop it here')}
          onDrop={() => undefined}
        />
      </Example>
      <Example title="FormButton" stacked>
        <FormButton
          content={{ title: localize('口座', 'Account'), description: longText, buttonText: localize('登録する', 'Register') }}
        />
      </Example>
    </>
  );
}
