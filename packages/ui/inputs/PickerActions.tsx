import DialogActions from '@mui/material/DialogActions';
import { usePickerActionsContext, usePickerContext, usePickerTranslations } from '@mui/x-date-pickers/hooks';
import type { PickersActionBarProps } from '@mui/x-date-pickers/PickersActionBar';
import { Button } from './Button';

/** Like MUI's own buttons, but with the main one filled. */
export function PickerActions({ className, actions }: PickersActionBarProps) {
  const { cancelValueChanges, acceptValueChanges, goToNextStep } = usePickerActionsContext();
  const { hasNextStep } = usePickerContext();
  const translations = usePickerTranslations();
  // Where the first choice closes the picker there is nothing to confirm.
  if (!actions?.length) return null;

  return (
    <DialogActions className={className}>
      <Button variant="text" onClick={cancelValueChanges}>
        {translations.cancelButtonLabel}
      </Button>
      <Button onClick={hasNextStep ? goToNextStep : acceptValueChanges}>
        {hasNextStep ? translations.nextStepButtonLabel : translations.okButtonLabel}
      </Button>
    </DialogActions>
  );
}
