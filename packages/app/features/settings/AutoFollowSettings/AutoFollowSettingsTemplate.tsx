/*
 * Draws a note and one switch for following automatically. The template keeps no state: the
 * switch's position comes from `state.autoFollow`, and a change goes to `onToggle` in
 * useAutoFollowSettings, which saves it. A failed load goes to the page frame through `failure`.
 */
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { SwitchRow } from '../shared/SwitchRow';
import { useAutoFollowSettings } from './useAutoFollowSettings';

export function AutoFollowSettingsTemplate({ state, onToggle }: ViewProps<typeof useAutoFollowSettings>) {
  const { t } = useTranslator('autoFollowSettings');
  return (
    <PageFrame page="AutoFollowSettings" header={{ title: t('title') }} failure={state.failure}>
      <Typography variant="caption" component="p" sx={{ px: { xs: 6, md: 7 }, py: 4, color: 'text.hint' }}>
        {t('note')}
      </Typography>
      <List disablePadding>
        <SwitchRow label={t('autoFollow')} checked={state.autoFollow} onChange={onToggle} />
      </List>
    </PageFrame>
  );
}

/**
 * The hook's `state` and `onToggle` reach the template as props.
 */
export const AutoFollowSettingsContainer = createContainer(useAutoFollowSettings, AutoFollowSettingsTemplate);
