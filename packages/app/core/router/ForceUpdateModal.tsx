/*
 * Draws a modal whose close handler does nothing, so the button to the store is the one control
 * that acts. Whether it shows is up to the parent; if the store can't be opened, the error becomes
 * a message.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { openStorePage } from '../device/storePages';
import { useMessage } from '../messages/useMessage';

/** There is no way past it but the store. */
export function ForceUpdateModal({ open }: { open: boolean }) {
  const { t } = useTranslator('forceUpdate');
  const { showError } = useMessage();
  return (
    <InformationModal
      open={open}
      onClose={() => {}}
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
