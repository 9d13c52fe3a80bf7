import { Button, InformationModal } from 'morvel-ui';
import { openStorePage } from '~/core/device/storePages';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

/** A dialog that asks for an update. It can't be closed, and only leads to the store. */
export function ForceUpdateModal({ open }: { open: boolean }) {
  const { t } = useTranslator('forceUpdate');
  const { showError } = useMessage();
  return (
    <InformationModal
      open={open}
      title={t('title')}
      content={t('description')}
      buttons={
        <Button size="large" onClick={() => openStorePage().catch(showError)}>
          {t('toUpdate')}
        </Button>
      }
    />
  );
}
