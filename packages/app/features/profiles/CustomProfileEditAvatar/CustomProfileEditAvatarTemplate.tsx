/*
 * Shows the page for choosing an avatar. The hook's values go unchanged to the frame shared with
 * the wallpaper page, and what is added here is the page name, the texts and the sizes: tiles 96
 * high in a grid of 276.
 */
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { CustomProfileEditFrame } from '../shared/customProfile/CustomProfileEditFrame';
import { useCustomProfileEditAvatar } from './useCustomProfileEditAvatar';

export function CustomProfileEditAvatarTemplate(props: ViewProps<typeof useCustomProfileEditAvatar>) {
  const { t } = useTranslator('customProfileEditAvatar');
  return (
    <CustomProfileEditFrame
      {...props}
      page="CustomProfileEditAvatar"
      texts={{
        title: t('title'),
        save: t('save'),
        notSetTitle: t('avatarNotSetTitle'),
        notSetDesc: t('avatarNotSetDesc'),
      }}
      gridHeight={276}
      tileHeight={96}
    />
  );
}

export const CustomProfileEditAvatarContainer = createContainer(useCustomProfileEditAvatar, CustomProfileEditAvatarTemplate);
