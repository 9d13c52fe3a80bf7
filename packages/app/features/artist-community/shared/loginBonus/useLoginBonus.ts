import { useMessage } from '~/core/messages/useMessage';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { ObtainLoginBonusDocument } from './obtainLoginBonus.generated';
import type { ObtainLoginBonusInput } from '~/data/types/schema.generated';
import type { ConsecutiveLoginBonusModalFragment, LoginBonusModalFragment } from './LoginBonus.generated';
import { LoginBonusAgainDocument } from './LoginBonusAgain.generated';

interface Bonuses {
  loginBonus?: LoginBonusModalFragment | null;
  continuousLoginBonus?: ConsecutiveLoginBonusModalFragment | null;
}

/**
 * The day's bonuses of a home, and how the fan gets them.
 * `bonuses` are what the server has said at this visit: one from the cache may be yesterday's, or taken on another device.
 */
export function useLoginBonus(bonuses: Bonuses | undefined) {
  const { showError } = useMessage();
  const [obtainLoginBonus] = useMutation(ObtainLoginBonusDocument);
  const [readAgain] = useLazyQuery(LoginBonusAgainDocument, { fetchPolicy: 'network-only' });
  const { loginBonus, continuousLoginBonus } = bonuses ?? {};

  /** A bonus that was given although the answer says otherwise, or got lost, counts as given. */
  async function obtain(inputs: ObtainLoginBonusInput) {
    try {
      await obtainLoginBonus({ variables: { inputs } });
    } catch (error) {
      const { data } = await readAgain().catch(() => ({ data: undefined }));
      const bonus = [data?.loginBonus, data?.continuousLoginBonus].find((each) => each?.id === inputs.loginBonusId);
      const isGiven = bonus?.loginBonusUser?.obtainedBonuses?.some(({ bonusKey }) => bonusKey === inputs.bonusKey);
      if (!isGiven) throw error;
    }
  }

  return {
    todayBonus: loginBonus?.todayBonus,
    continuousLoginBonus: continuousLoginBonus ?? null,
    onObtain: () =>
      obtain({ loginBonusId: loginBonus?.id ?? '', bonusKey: String(loginBonus?.todayTargetDate) }).catch((error) => {
        showError(error);
      }),
    onObtainLoginBonus: obtain,
  };
}
