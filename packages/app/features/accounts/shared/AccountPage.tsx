import type { ReactNode } from 'react';
import type { AppHeaderProps } from '~/core/frame/AppHeader';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { MainContainer } from '~/core/frame/MainContainer';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import type { RouteKey } from '~/core/router/routeTable';
import { useRouter } from '~/core/router/useRouter';

interface AccountPageProps {
  /** Whose name the browser shows. */
  page: RouteKey;
  /** With a way back, unless it says otherwise. */
  header: AppHeaderProps;
  margin?: boolean;
  children: ReactNode;
}

/** The frame of the forms and settings around an account. */
export function AccountPage({ page, header, margin, children }: AccountPageProps) {
  const { routerNames } = useRouter();
  return (
    <SafeAreaContainer>
      <MainContainer>
        <BaseLayout isFullScreen margin={margin} header={{ back: true, ...header }}>
          <PageMeta title={routerNames[page]} />
          {children}
        </BaseLayout>
      </MainContainer>
    </SafeAreaContainer>
  );
}
