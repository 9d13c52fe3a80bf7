import { useTranslator } from '~/locales/useTranslator';
import { MainContainer } from './MainContainer';
import { PageMessage } from './PageMessage';
import { SafeAreaContainer } from './SafeAreaContainer';

/** The page at "/500", which also replaces a broken screen. No router may be running that a link could use. */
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
