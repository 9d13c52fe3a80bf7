import { type ComponentType, useEffect, useMemo, useState } from 'react';
import type { AuthUser } from '~/core/auth/types';
import { useSaveSocialUserInfo } from '~/core/auth/useSaveSocialUserInfo';
import type { ApplicationType } from '~/core/config/AppManifest';
import { getPlatform } from '~/core/device/platform';
import { LoginModalProvider } from '~/core/loginPrompt/LoginModalProvider';
import { captureError } from '~/core/reports/captureError';
import { matchPath } from '~/core/router/paths';
import { getFanRoutes } from '~/core/router/routeSet';
import { routeTable } from '~/core/router/routeTable';
import { NavigationProgress } from './NavigationProgress';
import { RouteOutlet } from './RouteOutlet';
import { useRedirectPath } from './useRedirectPath';
import { useUserReports } from './useRouterReports';

export interface RouterProps {
  user: AuthUser | null;
  /** An artist of this organization, who has the console besides. */
  isConsole: boolean;
}

interface FullRouterProps extends RouterProps {
  applicationType: ApplicationType;
  /** Where a signed-in user goes who opens a page for guests. */
  home: string;
}

const { GlobalHome, Login, SignUp, MailRegister, ConsoleDashboard, ArtistTop } = routeTable;
/** Where a social sign-in may come back to. */
const returns = [GlobalHome, Login, SignUp, MailRegister, ConsoleDashboard, ArtistTop].map(({ path }) => path);

/** Everything around the screens of fans and artists. */
export function FullRouter({ user, isConsole, applicationType, home }: FullRouterProps) {
  const routes = useMemo(() => getFanRoutes(applicationType, isConsole), [applicationType, isConsole]);
  const { saveSocialUserInfo } = useSaveSocialUserInfo();
  const redirectPath = useRedirectPath(home, async () => {
    if (returns.some((path) => matchPath(path, window.location.pathname))) await saveSocialUserInfo();
  });
  useUserReports();

  // A sign-in that has just come back takes a while to finish.
  if (redirectPath === null) return <NavigationProgress />;
  return (
    <LoginModalProvider>
      <RouteOutlet
        routes={routes}
        isLogin={user !== null}
        redirectPath={redirectPath}
        lacksEmail={user !== null && !user.email}
      />
      {getPlatform() !== 'web' && <PhoneParts user={user} />}
    </LoginModalProvider>
  );
}

type NativeServices = ComponentType<{ user: AuthUser | null }>;

function PhoneParts({ user }: { user: AuthUser | null }) {
  const [Services, setServices] = useState<NativeServices>();
  useEffect(() => {
    import('./NativeServices')
      .then((module) => setServices(() => module.NativeServices))
      .catch((error: unknown) => captureError(error, 'nativeServices'));
  }, []);
  return Services && <Services user={user} />;
}
