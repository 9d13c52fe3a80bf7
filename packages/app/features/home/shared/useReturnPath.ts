import { useLocationChange } from '~/core/router/useRouter';
import { setRedirectAfterLogin } from '~/core/storage/deviceStorage';

/** In milliseconds. A page that the fan only passes through is left sooner, and isn't stored. */
const settled = 300;

/** Makes the screen the place to which the next sign-in and the next start lead. */
export function useReturnPath() {
  useLocationChange(({ location }) => void setTimeout(() => setRedirectAfterLogin(location.pathname), settled));
}
