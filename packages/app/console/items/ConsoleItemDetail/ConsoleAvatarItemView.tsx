/*
 * Shows an avatar item with a button that makes it the artist's avatar, and a sound button if it
 * has a voice. The click runs the action passed in by the screen, and the confirmation modal opens
 * once that has succeeded.
 */
import Box from '@mui/material/Box';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { SoundButton } from '~/core/media/SoundButton';
import { useMessage } from '~/core/messages/useMessage';
import { CustomProfileSetModal } from '~/features/items/shared/CustomProfileSetModal';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleItemLayout, type ConsoleItemViewProps } from './ConsoleItemLayout';

interface ConsoleAvatarItemViewProps extends ConsoleItemViewProps {
  onSettingAvatar: () => Promise<unknown>;
}

export function ConsoleAvatarItemView({ onSettingAvatar, ...view }: ConsoleAvatarItemViewProps) {
  const { t } = useTranslator('consoleItemDetail');
  const { showError } = useMessage();
  const [isSet, setIsSet] = useState(false);
  // The order matters: if onSettingAvatar rejects, isSet stays false, so the modal doesn't open
  // and the click handler's catch shows the error instead.
  const [setAvatar, saving] = useAsyncAction(async () => {
    await onSettingAvatar();
    setIsSet(true);
  });
  // Undefined while the item loads or if it has no voice, and then the sound button is left out.
  const voice = view.item?.avatarResources?.voiceResource;

  return (
    <ConsoleItemLayout
      {...view}
      controls={
        <>
          {voice && <SoundButton resource={voice} bgcolor="primary.main" color="white" />}
          <Box sx={{ boxSizing: 'border-box', width: '100%', px: 5 }}>
            <Button size="large" fullWidth loading={saving} onClick={() => setAvatar().catch(showError)}>
              {t('avatarButtonWord')}
            </Button>
          </Box>
        </>
      }
    >
      <CustomProfileSetModal open={isSet} onClose={() => setIsSet(false)} type="avatar" />
    </ConsoleItemLayout>
  );
}
