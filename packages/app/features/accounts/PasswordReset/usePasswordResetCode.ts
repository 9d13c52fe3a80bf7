import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';

/** The code of the reset mail, and the e-mail address of its account. Both are empty until the service has confirmed the code. */
export function usePasswordResetCode() {
  const { router } = useRouter();
  const { verifyPasswordResetCode } = useAuth();
  const { showError } = useMessage();
  const [confirmed, setConfirmed] = useState({ email: '', verifiedCode: '' });
  const [loading, setLoading] = useState(false);
  const code = router.query.oobCode;
  const latestCode = useRef<string>(undefined);

  async function confirmCode(given: string) {
    setLoading(true);
    try {
      const email = await verifyPasswordResetCode(given);
      if (latestCode.current === given) setConfirmed({ email, verifiedCode: given });
      return given;
    } finally {
      setLoading(false);
    }
  }

  const confirmOnce = useEffectEvent((given: string) => {
    if (latestCode.current === given) return;
    latestCode.current = given;
    setConfirmed({ email: '', verifiedCode: '' });
    confirmCode(given).catch(showError);
  });
  useEffect(() => {
    if (code) confirmOnce(code);
  }, [code]);

  return {
    ...confirmed,
    loading,
    /** The confirmed code. If the first check failed, this checks again, and rejects with the reason. */
    requireCode: async () => confirmed.verifiedCode || (code ? confirmCode(code) : ''),
  };
}
