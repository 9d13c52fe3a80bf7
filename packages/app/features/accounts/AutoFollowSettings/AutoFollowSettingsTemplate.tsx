/*
 * Lays out the auto-follow screen: a note, then a single switch. It keeps no state of its own: the
 * switch shows `state.autoFollow`, and a change goes out through `onToggle`, so what is shown
 * changes only when the hook delivers new state.
 */
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { AccountPage } from '../shared/AccountPage';
import { SwitchRow } from '../shared/SwitchRow';
import type { useAutoFollowSettings } from './useAutoFollowSettings';

export function AutoFollowSettingsTemplate({ state, onToggle }: ViewProps<typeof useAutoFollowSettings>) {
  const { t } = useTranslator('autoFollowSettings');
  return (
    <AccountPage page="AutoFollowSettings" header={{ title: t('title') }}>
      <Typography variant="caption" component="p" sx={{ px: { xs: 6, md: 7 }, py: 4, color: 'text.hint' }}>
        {t('note')}
      </Typography>
      <List disablePadding>
        <SwitchRow label={t('autoFollow')} checked={state.autoFollow} onChange={onToggle} />
      </List>
    </AccountPage>
  );
}
