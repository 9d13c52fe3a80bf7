/*
 * Edits the radius as text, with one of two inputs: a plain one for a stored number and a masked
 * one for typed kilometres. The ending of the text decides between them, and the first change to a
 * stored radius leads to the masked one.
 */
import { MaskedInputField, TextInputField } from 'morvel-ui';
import { type ChangeEvent, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { useTranslator } from '~/locales/useTranslator';
import type { MissionFormReturn } from './missionForm';

const name = 'gpsData.radius';
const unit = 'km';

/** Takes whole kilometres. A stored radius may be a fraction: it is shown as it is until the artist types. */
export function RadiusField({ form }: { form: MissionFormReturn }) {
  const { t } = useTranslator('consoleMissionCreate');
  const { t: tCommon } = useTranslator();
  const { control, formState, register, setValue } = form;
  const radius = useWatch({ control, name });
  // The swap of inputs takes the focus away with the old one, so the masked input asks for it
  // again.
  const [isReplaced, setIsReplaced] = useState(false);
  // "1.005" has no unit and counts as stored; "12km" and an empty text go to the masked input.
  const isStored = radius !== '' && !radius.endsWith(unit);
  const error = formState.errors.gpsData?.radius;

  /** The first typed character replaces the stored radius. */
  function replace({ nativeEvent }: ChangeEvent) {
    // Reads only the inserted text: a 5 typed into "1.005km" gives "5km". NFKC turns a full-width
    // digit into a plain one, and a deletion, which inserts nothing, empties the field.
    const [digits = ''] = /\d+/.exec((nativeEvent as InputEvent).data?.normalize('NFKC') ?? '') ?? [];
    setIsReplaced(true);
    setValue(name, digits && `${digits}${unit}`, asUserInput);
  }

  const field = {
    titleProps: { sx: { display: 'none' } },
    label: error && tCommon('error'),
    error,
    t: t as (key: string) => string,
  };
  const input = { inputMode: 'numeric', pattern: '[0-9]*', 'aria-label': t('radiusLabel') } as const;
  if (isStored) return <TextInputField {...field} name={name} value={`${radius}${unit}`} onChange={replace} inputProps={input} />;
  return (
    <MaskedInputField
      {...field}
      {...register(name)}
      mask="000km"
      placeholder={t('gpsData.radiusPlaceholder')}
      autoFocus={isReplaced}
      inputProps={input}
    />
  );
}
