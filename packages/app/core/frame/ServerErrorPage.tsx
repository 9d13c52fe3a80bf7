import { useTranslator } from '~/locales/useTranslator';
import { MainContainer } from './MainContainer';
import { PageMessage } from './PageMessage';
import { SafeAreaContainer } from './SafeAreaContainer';

/** The page at "/500", which also replaces a broken screen. Its link loads a new page, since the router may be broken or not running. */
export function ServerErrorPage() {
  const { t } = useTranslator('serverError');
  return (
    <SafeAreaContainer>
      <MainContainer>
        <PageMessage title={t('title')} message={t('message')} desc={t('desc')} goHome={t('goToTopPage')} useNextRouter={false} />
      </MainContainer>
    </SafeAreaContainer>
  );
}
