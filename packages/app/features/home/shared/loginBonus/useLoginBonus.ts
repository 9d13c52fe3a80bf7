import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import type { ObtainLoginBonusInput } from '~/data/types/schema.generated';
import { balanceQuery } from '~/features/gachas/shared/balanceQuery';
import type { ConsecutiveLoginBonusModalFragment, LoginBonusModalFragment } from './LoginBonus.generated';
import { ObtainLoginBonusDocument } from './obtainLoginBonus.generated';

interface Bonuses {
  loginBonus?: LoginBonusModalFragment | null;
  continuousLoginBonus?: ConsecutiveLoginBonusModalFragment | null;
}

/**
 * The day's bonuses of a home, and how the fan gets them.
 * `bonuses` must be the server's answer at this visit: a cached one may be yesterday's, or obtained on another device.
 */
export function useLoginBonus(bonuses: Bonuses | undefined) {
  const { showError } = useMessage();
  const [obtainLoginBonus] = useMutation(ObtainLoginBonusDocument);
  const { loginBonus, continuousLoginBonus } = bonuses ?? {};

  // The dialog stays until there is an answer, and a fan at a venue's door needs the ticket behind it.
  const obtain = (inputs: ObtainLoginBonusInput) =>
    obtainLoginBonus({ variables: { inputs }, affectedQuery: balanceQuery, timeout: 10_000 });

  return {
    todayBonus: loginBonus?.todayBonus,
    continuousLoginBonus: continuousLoginBonus ?? null,
    onObtain: () =>
      obtain({ loginBonusId: loginBonus?.id ?? '', bonusKey: String(loginBonus?.todayTargetDate) }).catch(showError),
    onObtainLoginBonus: obtain,
  };
}
