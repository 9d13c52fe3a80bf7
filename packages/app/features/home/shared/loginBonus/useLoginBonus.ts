import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import type { ObtainLoginBonusInput } from '~/data/types/schema.generated';
import type { ConsecutiveLoginBonusModalFragment, LoginBonusModalFragment } from './LoginBonus.generated';
import { LoginBonusAgainDocument } from './LoginBonusAgain.generated';
import { ObtainLoginBonusDocument } from './obtainLoginBonus.generated';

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
  const client = useGraphqlClient();
  const { loginBonus, continuousLoginBonus } = bonuses ?? {};

  const obtain = useSettle({
    act: (inputs: ObtainLoginBonusInput, requestId) => obtainLoginBonus({ variables: { inputs }, requestId }),
    async isDone({ loginBonusId, bonusKey }) {
      const { data } = await client.query({ query: LoginBonusAgainDocument, fetchPolicy: 'network-only' });
      const bonus = [data?.loginBonus, data?.continuousLoginBonus].find((each) => each?.id === loginBonusId);
      return bonus?.loginBonusUser?.obtainedBonuses?.some((obtained) => obtained.bonusKey === bonusKey) ?? false;
    },
  });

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
