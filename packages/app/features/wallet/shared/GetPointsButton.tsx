import { Button, type ButtonProps } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';

/** The way to more points beside the word that they don't suffice. Where none are sold, that word stands alone. */
export function GetPointsButton(props: ButtonProps) {
  const { routerPages } = useRouter();
  if (!EnvironmentConfig.modules.prepaidPoint) return null;
  return <Button size="large" href={routerPages.PrepaidPointCharge} sx={{ minWidth: 212 }} {...props} />;
}
