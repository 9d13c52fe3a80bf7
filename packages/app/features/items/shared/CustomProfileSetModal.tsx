import { Button, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface CustomProfileSetModalProps {
  open: boolean;
  onClose: () => void;
  /** What the item was set as. */
  type?: 'avatar' | 'wallpaper';
}

export function CustomProfileSetModal({ open, onClose, type }: CustomProfileSetModalProps) {
  const { t } = useTranslator('ownedItemDetail');
  const { routerPages } = useRouter();
  if (!type) return null;
  // The English word has a line break for the action bar, which a sentence doesn't need.
  const name = { type: t(type).replace('\n', '') };
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('completeCustomProfileSetting', name)}
      buttons={
        <Button size="large" href={routerPages.MyProfile} sx={{ width: 212 }}>
          {t('confirmCustomProfile', name)}
        </Button>
      }
      cancelText={t('close')}
    />
  );
}
