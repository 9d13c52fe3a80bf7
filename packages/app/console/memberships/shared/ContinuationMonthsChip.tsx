import { useTranslator } from '~/locales/useTranslator';
import { ConsoleStatusChip } from '../../shell/ConsoleStatusChip';

/** How long somebody has been a member. The first month and those from the fourth on stand out. */
export function ContinuationMonthsChip({ month }: { month: number }) {
  const { t } = useTranslator();
  const isFirst = month === 1;
  return (
    <ConsoleStatusChip
      small
      bgcolor={isFirst ? 'primary.light' : month > 3 ? 'primary.main' : 'primary.dark'}
      color={isFirst ? 'black' : 'white'}
    >
      {t('monthContinuation', { month })}
    </ConsoleStatusChip>
  );
}
