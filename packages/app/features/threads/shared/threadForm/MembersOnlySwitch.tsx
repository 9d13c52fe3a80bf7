/*
 * Shows the switch that reserves a thread for members, with a short note under its title. It holds
 * no state: the caller passes the value and gets each change back.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, ToggleInputField } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface MembersOnlySwitchProps {
  checked: boolean;
  /** Left out for a thread that exists already: whom it is for can't be changed. */
  onChange?: (checked: boolean) => void;
}

export function MembersOnlySwitch({ checked, onChange }: MembersOnlySwitchProps) {
  const { t } = useTranslator('threadCreate');
  const note = (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center', pt: 2, color: 'text.secondary' }}>
      <Icons.Help color="inherit" sx={{ fontSize: 16 }} />
      <Typography variant="caption" component="p" color="inherit">
        {t('membersOnlyNote')}
      </Typography>
    </Stack>
  );
  // Without onChange the switch is disabled but still shows its value. The event is dropped, so
  // the caller gets just the new boolean.
  return (
    <ToggleInputField
      content={{ title: t('membersOnly'), description: note }}
      checked={checked}
      disabled={!onChange}
      onChange={(_, isOn) => onChange?.(isOn)}
      sx={{ px: 0, pt: 5, pb: 0 }}
    />
  );
}
