/*
 * Draws a card with one total and, below it, a description list of further amounts. They arrive as
 * formatted texts and get their yen unit here. While loading, the title and the labels stay, and
 * skeletons take the place of the amounts.
 */
import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Typography from '@mui/material/Typography';
import { EmphasizedNumber, SkeletonText } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Labels serve as React keys, so they have to differ within one card.
 */
interface RevenueAmountCardProps {
  loading: boolean;
  title: string;
  /**
   * If it is undefined after loading, the unit stands there with no number before it.
   */
  value: string | undefined;
  /** What the total is made of: labels and amounts. */
  items: readonly (readonly [label: string, amount: string | undefined])[];
}

export function RevenueAmountCard({ loading, title, value, items }: RevenueAmountCardProps) {
  const { t } = useTranslator('consoleRevenue');
  // The total's style reduces `small` to 14 px, so the unit has to stay in that element. The
  // amounts in the list share the markup but not that rule.
  const inYen = (amount: ReactNode) => (
    <>
      <span>{amount}</span> <small>{t('yen')}</small>
    </>
  );
  return (
    <Card elevation={0} sx={{ p: 5, border: 1, borderColor: 'grey.100', borderRadius: 1 }}>
      <Typography variant="h6" component="h2">
        {title}
      </Typography>
      <EmphasizedNumber component="p" fontSize={32} lineHeight={1.5} sx={{ m: 0, '& small': { fontSize: 14 } }}>
        {loading ? <SkeletonText width="50%" /> : inYen(value)}
      </EmphasizedNumber>
      <Box component="dl" sx={{ display: 'grid', gap: 2, m: 0, pt: 3 }}>
        {items.map(([label, amount]) => (
          <Box key={label} sx={{ display: 'flex', justifyContent: 'space-between', alignItems: 'baseline', gap: 4 }}>
            <Typography variant="body2" component="dt" sx={{ color: 'text.secondary' }}>
              {label}
            </Typography>
            <Typography variant="body2" component="dd" sx={{ m: 0, whiteSpace: 'nowrap' }}>
              {loading ? <SkeletonText width={64} /> : inYen(amount)}
            </Typography>
          </Box>
        ))}
      </Box>
    </Card>
  );
}
