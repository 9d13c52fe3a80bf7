import type { ScreenTable } from './core/frame/screenLoader';

export type WelcomeScreen = 'TopContainer' | 'Login' | 'SignUpContainer';

/** Where newcomers begin. The other tables come later: they name every bundle there is, which is much for a first page. */
export const welcomeScreens: ScreenTable<WelcomeScreen> = {
  TopContainer: () => import('./features/accounts/Top/TopTemplate'),
  Login: () => import('./features/accounts/Login/LoginTemplate'),
  SignUpContainer: () => import('./features/accounts/SignUp/SignUpContainer'),
};
