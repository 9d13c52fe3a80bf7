/*
 * Offers the four post types in a sheet, each as a link to the create screen. The chosen type
 * travels in the URL as resourceType, so no state is shared with that screen.
 */
import { Icons } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { PostType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { TypeSheet } from '../../shell/TypeSheet';

/**
 * In the order shown. Each type is also the key of its label in consolePosts, so a new one needs a
 * text there.
 */
const types = [
  { type: PostType.Text, Icon: Icons.Post },
  { type: PostType.Image, Icon: Icons.Image },
  { type: PostType.Sound, Icon: Icons.Audio },
  { type: PostType.Video, Icon: Icons.Video },
];

export function PostTypeSheet(sheet: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('consolePosts');
  const { routerPages, generatePath } = useRouter();
  return (
    <TypeSheet
      {...sheet}
      title={t('selectPostType')}
      cancelText={t('cancel')}
      types={types.map(({ type, Icon }) => ({
        label: t(type),
        Icon,
        href: generatePath(routerPages.ConsolePostCreate, { resourceType: type }),
      }))}
    />
  );
}
