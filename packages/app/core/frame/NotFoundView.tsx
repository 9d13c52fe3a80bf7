/*
 * Fills PageMessage with the texts of the `notFound` namespace and passes on whether its home
 * button uses the router.
 */
import { useTranslator } from '~/locales/useTranslator';
import { PageMessage } from './PageMessage';

export function NotFoundView({ state }: { state: { useNextRouter: boolean } }) {
  const { t } = useTranslator('notFound');
  return (
    <PageMessage
      title={t('title')}
      message={t('message')}
      desc={t('desc')}
      goHome={t('goToTopPage')}
      useNextRouter={state.useNextRouter}
    />
  );
}
