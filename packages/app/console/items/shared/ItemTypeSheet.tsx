/*
 * Offers the item types an artist can create, each as a link to the creation page with its type in
 * the URL.
 */
import { Icons } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { TypeSheet } from '../../shell/TypeSheet';

/**
 * `type` goes into the URL and `label` is a translation key; they differ for audio, whose label is
 * 'sound'. The types image and avatar exist in the form but aren't offered here.
 */
const types = [
  { type: 'audio', label: 'sound', Icon: Icons.Audio },
  { type: 'video', label: 'video', Icon: Icons.Video },
  { type: 'magazine', label: 'magazine', Icon: Icons.Magazine },
  { type: 'wallpaper', label: 'wallpaper', Icon: Icons.Wallpaper },
  { type: 'merch', label: 'merch', Icon: Icons.Merch },
  { type: 'ticket', label: 'ticket', Icon: Icons.Ticket },
] as const;

export function ItemTypeSheet(sheet: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator(['consoleItems', 'common']);
  const { routerPages, generatePath } = useRouter();
  return (
    <TypeSheet
      {...sheet}
      title={t('selectItemTypeTitle')}
      cancelText={t('cancel')}
      types={types.map(({ type, label, Icon }) => ({
        label: t(label),
        Icon,
        href: generatePath(routerPages.ConsoleItemCreate, { resourceType: type }),
      }))}
    />
  );
}
