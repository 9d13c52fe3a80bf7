/*
 * Shows the page for choosing a wallpaper. Like the avatar page, it passes the hook's values on to
 * the shared frame and adds its own page name, texts and sizes: here the tiles are 70 high in a
 * grid of 192, both lower than for avatars.
 */
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { CustomProfileEditFrame } from '../shared/customProfile/CustomProfileEditFrame';
import { useCustomProfileEditWallPaper } from './useCustomProfileEditWallPaper';

export function CustomProfileEditWallPaperTemplate(props: ViewProps<typeof useCustomProfileEditWallPaper>) {
  const { t } = useTranslator('customProfileEditWallPaper');
  return (
    <CustomProfileEditFrame
      {...props}
      page="CustomProfileEditWallPaper"
      texts={{
        title: t('title'),
        save: t('save'),
        notSetTitle: t('wallpaperNotSetTitle'),
        notSetDesc: t('wallpaperNotSetDesc'),
      }}
      gridHeight={192}
      tileHeight={70}
    />
  );
}

export const CustomProfileEditWallPaperContainer = createContainer(
  useCustomProfileEditWallPaper,
  CustomProfileEditWallPaperTemplate,
);
