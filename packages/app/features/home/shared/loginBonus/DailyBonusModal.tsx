/*
 * Shows today's bonus with a single button, which waits for `onObtain` and then closes the dialog.
 * With no bonus it renders nothing; for a bonus with nothing to get, only the title and the button
 * remain.
 */
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { BonusCard, BonusReward } from '~/features/missions/shared/BonusCard';
import { useTranslator } from '~/locales/useTranslator';
import { bonusRewardDisplay } from './bonusRewardDisplay';
import type { BonusElementFragment } from './LoginBonus.generated';

interface DailyBonusModalProps {
  /** What is due today. */
  loginBonus: BonusElementFragment | null | undefined;
  /** Never rejects: it shows its errors itself. */
  onObtain: () => Promise<unknown>;
}

/** The dialog for today's bonus. Only its button closes it. */
export function DailyBonusModal({ loginBonus, onObtain }: DailyBonusModalProps) {
  const { t } = useTranslator('loginBonus');
  const [open, setOpen] = useState(true);
  const [obtain, obtaining] = useAsyncAction(
    async () => {
      // Since this resolves after a failed request too, the dialog closes either way.
      await onObtain();
      setOpen(false);
    },
    { open },
  );
  // Has to come after the hooks, which React needs to run in the same order on each render.
  if (!loginBonus) return null;

  const { icon, count, typeName } = bonusRewardDisplay(loginBonus);
  return (
    <BonusCard
      open={open}
      width={280}
      title={t('loginBonus')}
      button={{ children: t('get'), loading: obtaining, onClick: obtain }}
    >
      {typeName && (
        <>
          <BonusReward icon={icon} count={`x${count}`} />
          <Typography color="inherit">{t('bonusText', { bonus: t(typeName) })}</Typography>
        </>
      )}
    </BonusCard>
  );
}
