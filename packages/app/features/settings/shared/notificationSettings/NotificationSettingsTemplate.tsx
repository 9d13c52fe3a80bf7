/*
 * Draws a page of notification switches from state that useNotificationSettings has already
 * grouped and filtered. Nothing is stored here: a turned switch calls `onToggle` with its whole
 * row, and the new position comes back down through `state`.
 */
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { Fragment, type ReactNode } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import type { RouteKey } from '~/core/router/routeTable';
import type { TextKey } from '~/locales/TextTables';
import { SwitchRow } from '../SwitchRow';
import type { useNotificationSettings } from './useNotificationSettings';

/**
 * Taken from the hook's return type, so that a change to its state or actions shows up here as a
 * type error.
 */
type Presenter = ReturnType<typeof useNotificationSettings>;

interface NotificationSettingsTemplateProps {
  page: RouteKey;
  /** Each channel has its own texts, under the same keys. */
  t: (key: TextKey<'emailNotificationSettings'>) => string;
  /** Above the switches. */
  notice?: ReactNode;
  state: Presenter['state'];
  onToggle: Presenter['actions']['onToggle'];
}

/**
 * A group's label key is its React key, the id of its heading and the target of `aria-labelledby`,
 * so labels must stay unique on the page.
 */
export function NotificationSettingsTemplate({ page, t, notice, state, onToggle }: NotificationSettingsTemplateProps) {
  return (
    <PageFrame page={page} header={{ title: t('title') }} failure={state.failure}>
      {notice}
      {state.groups.map(({ label, rows }) => (
        <Fragment key={label}>
          <Typography id={label} variant="caption" component="h2" sx={{ px: { xs: 6, md: 7 }, pt: 5, color: 'text.hint' }}>
            {t(label)}
          </Typography>
          <List disablePadding aria-labelledby={label}>
            {rows.map((row) => (
              <SwitchRow key={row.label} label={t(row.label)} checked={row.checked} onChange={(flag) => onToggle(row, flag)} />
            ))}
          </List>
        </Fragment>
      ))}
    </PageFrame>
  );
}
