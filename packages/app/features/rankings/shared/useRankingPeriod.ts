import { useState } from 'react';
import { useQueryParam } from '~/core/router/useQueryParam';
import { DateUtil, dayInJapan } from '~/data/dates/DateUtil';
import { RankingPeriodType } from '~/data/types/schema.generated';

const periodTypes = [RankingPeriodType.Monthly, RankingPeriodType.Yearly];

/** From the first day of the month to today. */
function formatCurrentMonth() {
  const today = dayInJapan(Date.now());
  const firstDay = today.replace(/\d+$/, '01');
  return [firstDay, today].map((date) => DateUtil.formatDate(date, 'll')).join('〜');
}

/** Which period's figures the fan looks at; the total is called "yearly" by the server. */
export function useRankingPeriod() {
  const [periodType, choose] = useQueryParam('period', periodTypes);
  const [period] = useState(formatCurrentMonth);
  return {
    periodType,
    /** The dates that the month's figures cover. */
    period,
    tab: periodTypes.indexOf(periodType),
    onChangeTab: (tab: number) => choose(periodTypes[tab] ?? RankingPeriodType.Monthly),
  };
}
