/*
 * Shows one privacy switch, for hiding owned items, with a help button that opens an explanation
 * in a dialog. The switch is controlled: it displays state.checked, and a tap calls onChange,
 * which works out the new value in the hook. Only the dialog's open state lives here. A failed
 * load is passed to PageFrame as `failure`.
 */
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { Button, EvenLines, IconButton, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { SwitchRow } from '../shared/SwitchRow';
import { usePrivacySettings } from './usePrivacySettings';

export function PrivacySettingsTemplate({ state, onChange }: ViewProps<typeof usePrivacySettings>) {
  const { t } = useTranslator('privacySettings');
  // Independent of the setting itself: opening or closing the explanation doesn't change the
  // switch.
  const [explanationOpen, setExplanationOpen] = useState(false);
  // Shared by the dialog's own onClose and its ok button, so both ways out end in the same state.
  const close = () => setExplanationOpen(false);

  return (
    <PageFrame page="PrivacySettings" header={{ title: t('title') }} failure={state.failure}>
      <List disablePadding sx={{ bgcolor: 'grey.50' }}>
        <SwitchRow
          label={t('hiddenOwnedItems')}
          checked={state.checked}
          onChange={onChange}
          help={<IconButton.Help size="small" onClick={() => setExplanationOpen(true)} />}
        />
      </List>
      <InformationModal
        open={explanationOpen}
        onClose={close}
        title={t('hiddenOwnedItemsTitle')}
        content={
          <Typography variant="body2" sx={{ pb: 7 }}>
            <EvenLines text={t('hiddenOwnedItemsDesc')} />
          </Typography>
        }
        buttons={
          <Button size="large" sx={{ width: 212 }} onClick={close}>
            {t('ok')}
          </Button>
        }
      />
    </PageFrame>
  );
}

export const PrivacySettingsContainer = createContainer(usePrivacySettings, PrivacySettingsTemplate);
