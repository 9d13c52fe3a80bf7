import { useLocationChange } from '~/core/router/useRouter';
import { setRedirectAfterLogin } from '~/core/storage/deviceStorage';

/** Pages that a fan only passes on the way are none to come back to. */
const settled = 300;

/** Makes the screen the place to which the next sign-in and the next start lead. */
export function useReturnPath() {
  useLocationChange(({ location }) => void setTimeout(() => setRedirectAfterLogin(location.pathname), settled));
}
