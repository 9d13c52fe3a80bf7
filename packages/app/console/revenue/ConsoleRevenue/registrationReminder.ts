import type { ConsoleRevenueQuery } from './ConsoleRevenue.generated';

type Artist = Pick<NonNullable<ConsoleRevenueQuery['artist']>, 'status' | 'bank' | 'business'>;

/** What an artist still has to register to be paid: which texts say so, and which buttons lead there. */
export function registrationReminder({ status, bank, business }: Artist) {
  if (status === 'active' && bank && business) return undefined;
  const texts = bank ? 'business' : business ? 'bank' : 'businessAndBank';
  return { texts, asksForBank: !bank, asksForBusiness: !business } as const;
}
