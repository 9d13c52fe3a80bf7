import { useLocationChange } from '~/core/router/useRouter';
import { setRedirectAfterLogin } from '~/core/storage/deviceStorage';

/** In milliseconds. The path is stored even if the fan has left the screen by then. */
const delay = 300;

/** Stores the screen's path: the next sign-in and the next start lead there. */
export function useReturnPath() {
  useLocationChange(({ location }) => void setTimeout(() => setRedirectAfterLogin(location.pathname), delay));
}
