import { Button, type ButtonProps } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';

/** A link to the charge screen, for messages about too few points. Renders nothing in builds that sell no points. */
export function GetPointsButton(props: ButtonProps) {
  const { routerPages } = useRouter();
  if (!EnvironmentConfig.modules.prepaidPoint) return null;
  return <Button size="large" href={routerPages.PrepaidPointCharge} sx={{ minWidth: 212 }} {...props} />;
}
