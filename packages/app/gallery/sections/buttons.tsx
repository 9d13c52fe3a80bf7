/*
 * Shows the buttons and choice controls of `morvel-ui` in their variants, sizes and states.
 * `Section` is the export the gallery looks for; it lays out one `Example` per group and loops
 * over the names of colours, variants and sizes instead of writing each case out. Most controls
 * are rendered without handlers, as only their looks matter here; `Radios` is the one part that
 * keeps state.
 */
import { Button, ButtonSet, ChoiceChip, Icons, RadioButtons, SelectCard, SNSIconButton, Switch } from 'morvel-ui';
import { useState } from 'react';
import { Example } from '../Example';
import { localize, longText, longWord } from '../texts';

/**
 * Shared by the button examples, so that differences between them come from the props and not from
 * the text.
 */
const labels = {
  save: localize('保存する', 'Save'),
  cancel: localize('キャンセル', 'Cancel'),
};

/**
 * Serves both `ChoiceChip` and `RadioButtons`. The last entry is disabled by itself, so each list
 * has one closed choice among open ones, next to the example where `ChoiceChip` is disabled as a
 * whole.
 */
const delivery = [
  { value: 'home', label: localize('自宅', 'At home') },
  { value: 'shop', label: localize('店舗受け取り', 'At the shop') },
  { value: 'hall', label: localize('会場（受付終了）', 'At the venue (closed)'), disabled: true },
];

/**
 * A component of its own so that each use has its own state: choosing in the first group leaves
 * the second, the one in a row with an error, as it is.
 */
function Radios(props: { row?: boolean; error?: string }) {
  // Matches none of the values in `delivery`, so the group starts with nothing chosen.
  const [value, setValue] = useState('');
  return (
    <RadioButtons
      {...props}
      aria-label={localize('受け取り方法', 'Delivery')}
      listItems={delivery}
      value={value}
      onChange={setValue}
    />
  );
}

/**
 * The `as const` on the lists keeps each entry's literal type; without it the entries would be
 * plain strings, which props that accept only certain names refuse. The first loop makes one
 * example per colour with three variants in each, nine buttons in all. The card variants get an
 * example each too, while sizes share one so they can be compared side by side.
 */
export function Section() {
  // The `SNSIconButton` example goes through the object's own entries, so a button added to the
  // library shows up here unasked. The entry's key is both the React key and the only thing that
  // tells the buttons apart in the loop. `longText` and `longWord` stand for two different cases:
  // text that can wrap between words, and one that offers no such break.
  return (
    <>
      {(['primary', 'secondary', 'inherit'] as const).map((color) => (
        <Example key={color} title={`Button, ${color}`}>
          {(['contained', 'outlined', 'text'] as const).map((variant) => (
            <Button key={variant} variant={variant} color={color}>
              {labels.save}
            </Button>
          ))}
        </Example>
      ))}
      <Example title="Button, sizes">
        {(['large', 'medium', 'small'] as const).map((size) => (
          <Button key={size} size={size}>
            {labels.save}
          </Button>
        ))}
      </Example>
      <Example title="Button, busy and disabled">
        <Button loading>{labels.save}</Button>
        <Button loading variant="outlined" loadingPosition="start" startIcon={<Icons.Send />}>
          {labels.save}
        </Button>
        <Button disabled>{labels.save}</Button>
        <Button disabled variant="outlined">
          {labels.save}
        </Button>
        <Button disabled variant="text">
          {labels.save}
        </Button>
      </Example>
      <Example title="Button, with icons and as a link">
        <Button startIcon={<Icons.Plus color="inherit" />}>{localize('追加', 'Add')}</Button>
        <Button endIcon={<Icons.Next color="inherit" />} variant="outlined" href="/gallery.html?section=buttons">
          {localize('すべて見る', 'See all')}
        </Button>
      </Example>
      <Example title="Button, long texts" stacked>
        <Button fullWidth>{longText}</Button>
        <Button variant="outlined" sx={{ mt: 3 }}>
          {longWord}
        </Button>
      </Example>
      <Example title="ButtonSet" stacked>
        <ButtonSet
          primaryButton={<Button size="large">{labels.save}</Button>}
          secondaryButton={
            <Button size="large" variant="outlined">
              {labels.cancel}
            </Button>
          }
        />
      </Example>
      <Example title="ButtonSet, vertical and medium" stacked>
        <ButtonSet
          variant="vertical"
          size="medium"
          primaryButton={<Button>{labels.save}</Button>}
          secondaryButton={<Button variant="outlined">{labels.cancel}</Button>}
        />
      </Example>
      <Example title="ChoiceChip">
        <ChoiceChip listItems={delivery} />
        <ChoiceChip listItems={delivery} disabled />
      </Example>
      <Example title="RadioButtons">
        <Radios />
        <Radios row error={localize('選択してください', 'Choose one')} />
      </Example>
      {(['default', 'selecting', 'selected'] as const).map((variant) => (
        <Example key={variant} title={`SelectCard, ${variant}`}>
          <SelectCard
            variant={variant}
            content={{
              value: 'card',
              label: { main: localize('カード払い', 'By card'), sub: localize('手数料なし', 'Free of charge') },
            }}
          />
        </Example>
      ))}
      <Example title="Switch">
        <Switch aria-label={localize('通知', 'Notifications')} />
        <Switch aria-label={localize('通知', 'Notifications')} defaultChecked />
        <Switch aria-label={localize('通知', 'Notifications')} disabled />
        <Switch aria-label={localize('通知', 'Notifications')} disabled defaultChecked />
      </Example>
      <Example title="SNSIconButton">
        {Object.entries(SNSIconButton).map(([name, SnsButton]) => (
          <SnsButton
            key={name}
            size="xLarge"
            component="a"
            href="https://example.com"
            target="_blank"
            rel="noopener noreferrer"
          />
        ))}
        <SNSIconButton.Instagram component="a" href="#" disabled size="xLarge" />
      </Example>
      <Example title="SNSIconButton, sizes and ground">
        {(['xSmall', 'small', 'medium', 'large', 'xLarge'] as const).map((size) => (
          <SNSIconButton.Share key={size} size={size} />
        ))}
        <SNSIconButton.Youtube size="xLarge" bgcolor="grey.50" color="secondary.main" />
      </Example>
    </>
  );
}
