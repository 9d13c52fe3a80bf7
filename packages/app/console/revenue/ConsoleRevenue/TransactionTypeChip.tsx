/*
 * Labels a transaction with a coloured chip for its type.
 */
import Box from '@mui/material/Box';
import { useTranslator } from '~/locales/useTranslator';

/**
 * The keys are both the known types and their translation keys, so a new type needs a colour here
 * and a text there.
 */
const colors = {
  deposit: 'primary.light',
  withdraw: 'secondary.light',
  payout: 'info.light',
  bill: 'info.light',
} as const;

/**
 * `in` would also accept inherited names such as "toString".
 */
const isKnown = (type: string | null): type is keyof typeof colors => !!type && Object.hasOwn(colors, type);

/** Empty for a type that this version doesn't know yet. */
export function TransactionTypeChip({ type }: { type: string | null }) {
  const { t } = useTranslator('consoleRevenue');
  if (!isKnown(type)) return null;
  return (
    <Box component="span" sx={{ ...chip, bgcolor: colors[type] }}>
      {t(type)}
    </Box>
  );
}

const chip = {
  typography: 'overline',
  display: 'inline-block',
  px: 2,
  borderRadius: 4,
  color: 'secondary.dark',
  lineHeight: '20px',
  textTransform: 'none',
  whiteSpace: 'nowrap',
} as const;
