/** Tells password managers whose new password a form sets. Without it they store it under another account, or under none. */
export const HiddenUsername = ({ email }: { email: string | null | undefined }) => (
  <input type="text" autoComplete="username" value={email ?? ''} readOnly hidden />
);
