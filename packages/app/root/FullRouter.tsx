/*
 * Shows the routes of a user once it is settled where a redirect should lead. `useRedirectPath`
 * receives the home path and a step that finishes a social sign-in; as long as it returns null,
 * only a progress indicator is rendered. Then the outlet gets the path along with the routes,
 * which depend on the application type and on whether the user is an artist. Outside the web, a
 * separately loaded component for native services is mounted beside it.
 */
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
  /** Where signed-in users are redirected from pages for guests. */
  home: string;
}

const { GlobalHome, Login, SignUp, MailRegister, ConsoleDashboard, ArtistTop } = routeTable;
/** The pages to which a social sign-in may redirect. */
const returnPaths = [GlobalHome, Login, SignUp, MailRegister, ConsoleDashboard, ArtistTop].map(({ path }) => path);

/** The router for fans' and artists' screens. First it finishes a social sign-in that has just redirected back. */
export function FullRouter({ user, isConsole, applicationType, home }: FullRouterProps) {
  // Computed again when `isConsole` changes, as it does when an artist signs in.
  const routes = useMemo(() => getFanRoutes(applicationType, isConsole), [applicationType, isConsole]);
  const { saveSocialUserInfo } = useSaveSocialUserInfo();
  // The address is read when the step runs, not at render. A rejected profile must not hold the
  // user here: `AppRouter.test.tsx` expects the redirect to go on regardless.
  const redirectPath = useRedirectPath(home, async () => {
    if (returnPaths.some((path) => matchPath(path, window.location.pathname))) await saveSocialUserInfo();
  });
  useUserReports();

  // Null means undecided. Rendering the outlet this early could show a page that the user is about
  // to leave.
  if (redirectPath === null) return <NavigationProgress />;
  return (
    <LoginModalProvider>
      <RouteOutlet
        routes={routes}
        isLogin={user !== null}
        redirectPath={redirectPath}
        lacksEmail={user !== null && !user.email}
      />
      {getPlatform() !== 'web' && <LazyNativeServices user={user} />}
    </LoginModalProvider>
  );
}

type NativeServices = ComponentType<{ user: AuthUser | null }>;

function LazyNativeServices({ user }: { user: AuthUser | null }) {
  const [Services, setServices] = useState<NativeServices>();
  // Starts the import once per mount. If it fails, the error is reported and `Services` stays
  // undefined, so the screens work on without the native part.
  useEffect(() => {
    // The component is set through a function, since React would call a bare one as an updater and
    // store its result.
    import('./NativeServices')
      .then((module) => setServices(() => module.NativeServices))
      .catch((error: unknown) => captureError(error, 'nativeServices'));
  }, []);
  // The user is passed on at each render, so a sign-in or sign-out reaches the services without
  // another import.
  return Services && <Services user={user} />;
}
