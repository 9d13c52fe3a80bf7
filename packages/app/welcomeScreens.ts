import type { ScreenTable } from './core/frame/screenLoader';

export type WelcomeScreen = 'TopContainer' | 'Login' | 'SignUpContainer';

/** Lazy imports of guests' first screens. The other tables load later: they name every bundle, which is much for a first page. */
export const welcomeScreens: ScreenTable<WelcomeScreen> = {
  TopContainer: () => import('./features/accounts/Top/TopTemplate'),
  Login: () => import('./features/accounts/Login/LoginTemplate'),
  SignUpContainer: () => import('./features/accounts/SignUp/SignUpContainer'),
};
