/*
 * Lets the artist switch the check-in on or off and set its place and radius. The form holds the
 * values that are saved, while `choice` holds what was picked in the dialog; a picked place
 * reaches the form only through `specify`. Switching off has to clear both of them.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Fade } from 'morvel-ui';
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { useArea } from '~/core/maps/useArea';
import { useTranslator } from '~/locales/useTranslator';
import { ChoiceButtons } from '../../shell/ChoiceButtons';
import { FieldErrorText } from '../../shell/FieldErrorText';
import { FormSection } from '../../shell/FormSection';
import { type MissionFormReturn, noCheckIn } from './missionForm';
import { PlacePickerDialog } from './PlacePickerDialog';
import { RadiusField } from './RadiusField';
import { type ChosenPlace, usePlaceChoice } from './usePlaceChoice';

/** An area without coordinates: `useArea` is only used for the artist's position. */
const anywhere = {};

/** Limits a mission to fans who are at a certain place. */
export function CheckInAreaSection({ form }: { form: MissionFormReturn }) {
  const { t } = useTranslator('consoleMissionCreate');
  const { control, formState, setValue } = form;
  const [hasCheckIn, gpsData] = useWatch({ control, name: ['hasCheckIn', 'gpsData'] });
  // Null while check-in is off, so the hook is given an area only when a position is of use.
  const { currentLocation } = useArea(hasCheckIn ? anywhere : null);
  // Held here and not inside the dialog, because `toggle` must be able to remove the picked place.
  const choice = usePlaceChoice();
  const [choosing, setChoosing] = useState(false);
  const { latitude, longitude, approximateAddress } = gpsData;
  const errors = formState.errors.gpsData;

  // Switching on changes nothing but the flag. Switching off also resets the position and the
  // radius, and drops the picked place, which lies outside the form and would otherwise outlast
  // the reset.
  function toggle(isOn: boolean) {
    setValue('hasCheckIn', isOn, asUserInput);
    if (isOn) return;
    setValue('gpsData', noCheckIn, asUserInput);
    choice.removePlace();
  }

  function specify(place: ChosenPlace) {
    // The three values are set one by one, so that a radius already typed stays. A missing address
    // becomes an empty text, which the form's rules refuse while check-in is on.
    setValue('gpsData.approximateAddress', place.approximateAddress ?? '', asUserInput);
    setValue('gpsData.latitude', place.latitude ?? 0, asUserInput);
    setValue('gpsData.longitude', place.longitude ?? 0, asUserInput);
    setChoosing(false);
  }

  // Address, latitude and longitude share one error line, as they are set together by choosing a
  // place. The form keeps only the approximate address, so that also serves as the `address` of
  // the stored place.
  return (
    <>
      <FormSection title={t('checkInLabel')} description={t('checkInDesc')}>
        <ChoiceButtons
          choices={[
            { value: true, label: t('specified') },
            { value: false, label: t('unspecified') },
          ]}
          value={hasCheckIn}
          onChange={toggle}
        />
      </FormSection>
      {hasCheckIn && (
        <Fade in>
          <Stack spacing={6}>
            <FormSection title={t('positionLabel')} description={t('positionDesc')}>
              <Button variant="text" aria-haspopup="dialog" onClick={() => setChoosing(true)} sx={{ px: 0 }}>
                {t('specifiedMap')}
              </Button>
              {approximateAddress && <Typography variant="body2">{approximateAddress}</Typography>}
              <FieldErrorText error={errors?.approximateAddress ?? errors?.latitude ?? errors?.longitude} />
            </FormSection>
            <FormSection title={t('radiusLabel')} description={t('radiusDesc')}>
              <RadiusField form={form} />
            </FormSection>
          </Stack>
        </Fade>
      )}
      <PlacePickerDialog
        open={choosing}
        onClose={() => setChoosing(false)}
        choice={choice}
        stored={{ latitude, longitude, address: approximateAddress, approximateAddress }}
        currentLocation={currentLocation}
        onSpecify={specify}
      />
    </>
  );
}
