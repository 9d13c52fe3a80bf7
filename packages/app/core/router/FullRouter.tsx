import { useMemo } from 'react';
import type { AuthUser } from '../auth/types';
import type { ApplicationType } from '../config/AppManifest';
import { RouteStage } from './RouteStage';
import { getFanRoutes } from './routeSet';
import { useRedirectPath } from './useRedirectPath';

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

/** Everything around the screens of fans and artists. */
export function FullRouter({ user, isConsole, applicationType, home }: FullRouterProps) {
  const routes = useMemo(() => getFanRoutes(applicationType, isConsole), [applicationType, isConsole]);
  const redirectPath = useRedirectPath(home);

  if (redirectPath === null) return null;
  return <RouteStage routes={routes} isLogin={user !== null} redirectPath={redirectPath} />;
}
