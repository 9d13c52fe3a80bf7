/*
 * Loads `finishSocialSignIn` on demand and keeps `loading` true until it settles; a failure still
 * reaches the caller of `saveSocialUserInfo`.
 */
import { useState } from 'react';

/** Finishes a social sign-in by redirect. */
export function useSaveSocialUserInfo() {
  const [loading, setLoading] = useState(false);

  async function saveSocialUserInfo() {
    setLoading(true);
    try {
      const { finishSocialSignIn } = await import('./finishSocialSignIn');
      await finishSocialSignIn();
    } finally {
      setLoading(false);
    }
  }

  return { saveSocialUserInfo, loading };
}
