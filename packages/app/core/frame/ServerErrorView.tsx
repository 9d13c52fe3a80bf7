/*
 * Fills PageMessage with the `serverError` texts; `state` carries the caller's choice of whether
 * the home button uses the router.
 */
import { useTranslator } from '~/locales/useTranslator';
import { PageMessage } from './PageMessage';

export function ServerErrorView({ state }: { state: { useNextRouter: boolean } }) {
  const { t } = useTranslator('serverError');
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
