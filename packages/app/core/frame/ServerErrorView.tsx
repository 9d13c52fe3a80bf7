import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { PageMessage } from './PageMessage';

interface ServerErrorViewProps {
  state: { useNextRouter: boolean };
  children?: ReactNode;
}

export function ServerErrorView({ state, children }: ServerErrorViewProps) {
  const { t } = useTranslator('serverError');
  return (
    <PageMessage
      title={t('title')}
      message={t('message')}
      desc={t('desc')}
      goHome={t('goToTopPage')}
      useNextRouter={state.useNextRouter}
    >
      {children}
    </PageMessage>
  );
}
