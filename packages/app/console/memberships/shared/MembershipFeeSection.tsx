/*
 * Draws the fee part of a membership plan form: a select for the monthly fee with an optional
 * error and note, followed by two points about sales. It holds no state: the amount comes from the
 * caller, and a choice goes back through onChange. The select works with strings, so the amount is
 * converted on the way in and on the way out.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Select, wholeWords } from 'morvel-ui';
import { FieldErrorText } from '../../shell/FieldErrorText';
import { FormSection } from '../../shell/FormSection';

/** In yen a month. */
const membershipFeeOptions = [300, 480, 500, 780, 800, 980, 1000, 1180, 1200, 5000, 8000, 10_000];

/**
 * The texts that the section needs; a caller's translator must know all of them.
 */
type FeeText = 'monthlyFee' | 'selectFee' | 'yen' | 'unselected' | 'aboutSales' | 'aboutSalesDetail1' | 'aboutSalesDetail2';

interface MembershipFeeSectionProps {
  /**
   * Passed in rather than looked up here, so the wording comes from the caller.
   */
  t: (text: FeeText) => string;
  amount: number;
  /** Without it the fee can't be changed. */
  onChange?: (amount: number) => void;
  /**
   * Marks the select as faulty just by being there, even without a message.
   */
  error?: { message?: string };
  note?: string;
}

/** What members pay, and how much of it the artist gets. */
export function MembershipFeeSection({ t, amount, onChange, error, note }: MembershipFeeSectionProps) {
  // A stored plan may have a fee that is no longer offered.
  const fees = [...new Set([...membershipFeeOptions, amount])].map(String);
  // The set drops an amount that is already offered: 500 leaves the twelve options as they are,
  // while 650 is added as a thirteenth at the end. Without that, the select would have no item for
  // the current value. With no onChange the select is disabled.
  return (
    <>
      <FormSection title={t('monthlyFee')} description={t('selectFee')}>
        <Stack direction="row" spacing={2}>
          <Select
            aria-label={t('monthlyFee')}
            placeholder={t('unselected')}
            listItems={fees.map((fee) => ({ value: fee, label: fee }))}
            value={String(amount)}
            onChange={(fee) => onChange?.(Number(fee))}
            disabled={!onChange}
            error={!!error}
            formControlProps={{ sx: { minWidth: 89 } }}
          />
          <Typography variant="body2" component="span" sx={{ lineHeight: '44px' }}>
            {t('yen')}
          </Typography>
        </Stack>
        <FieldErrorText error={error} />
        {note && (
          <Typography variant="caption" component="p" sx={{ pt: 3, color: 'text.secondary' }}>
            {note}
          </Typography>
        )}
      </FormSection>
      <FormSection title={t('aboutSales')}>
        {(['aboutSalesDetail1', 'aboutSalesDetail2'] as const).map((detail) => (
          <Stack key={detail} direction="row" sx={{ pb: 2 }}>
            <Typography variant="body2">・</Typography>
            <Typography variant="body2" sx={wholeWords}>
              {t(detail)}
            </Typography>
          </Stack>
        ))}
      </FormSection>
    </>
  );
}
