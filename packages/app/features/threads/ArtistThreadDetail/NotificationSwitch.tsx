/*
 * A toggle button with one label for both states, told apart by `aria-pressed` and the icon. It
 * holds no state, so it changes only when the caller passes a new `isOn`.
 */
import IconButton from '@mui/material/IconButton';
import { Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface NotificationSwitchProps {
  isOn: boolean;
  onClick: () => void;
}

/** One button for both states, so that it keeps the focus. */
export function NotificationSwitch({ isOn, onClick }: NotificationSwitchProps) {
  const { t } = useTranslator();
  const Icon = isOn ? Icons.AudioOn : Icons.AudioOff;
  return (
    <IconButton edge="end" color="inherit" aria-label={t('notification')} aria-pressed={isOn} onClick={onClick}>
      <Icon color="inherit" />
    </IconButton>
  );
}
