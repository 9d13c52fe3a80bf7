/*
 * Renders the form sections that each pair a yes/no switch with a number: price, supply and
 * purchases per user. NumberSection does the work, and the exported components only supply its
 * texts, field names and starting values. Nothing is kept in component state: the switch is read
 * from the form with useWatch, and a choice writes the switch and its number back together. The
 * number field is mounted only while the switch is on. The rules in itemRules rely on the same
 * switches and ignore a number whose switch is off.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Fade } from 'morvel-ui';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { useTranslator } from '~/locales/useTranslator';
import { ChoiceButtons } from '../../shell/ChoiceButtons';
import { FormSection } from '../../shell/FormSection';
import { ItemFormTextField } from './ItemFormTextField';
import type { ItemForm } from './itemForm';

/**
 * `flag` and `name` must belong to the same number. The types accept a mixed pair such as
 * 'hasPrice' with 'issuedNumber', which would switch one number and overwrite another.
 */
interface NumberSectionProps {
  form: ItemForm;
  title: string;
  description: string;
  /** The form's switch for this number. */
  flag: 'hasPrice' | 'hasIssuedNumber' | 'hasPurchaseLimitByUser';
  name: 'price' | 'issuedNumber' | 'purchaseLimitByUser';
  /** Labels of both buttons. */
  on: string;
  off: string;
  /** The number when it is switched on, and the value that stands for none. */
  first: number;
  /**
   * The price uses 0, since its form field can't be null; the two limits use null for "no limit".
   */
  none: number | null;
  unit?: string;
}

function NumberSection({ form, title, description, flag, name, on, off, first, none, unit }: NumberSectionProps) {
  const hasNumber = useWatch({ control: form.control, name: flag });

  // Overwrites the number on each choice, so a typed one doesn't survive switching off and on.
  // With a supply of 250, "off" stores false and null, and "on" then stores true and 100, the
  // default, not 250.
  function choose(value: boolean) {
    form.setValue(flag, value, asUserInput);
    form.setValue(name, value ? first : none, asUserInput);
  }

  return (
    <FormSection title={title} description={description}>
      <ChoiceButtons
        choices={[
          { value: true, label: on },
          { value: false, label: off },
        ]}
        value={hasNumber}
        onChange={choose}
      />
      {hasNumber && (
        <Fade in sx={{ pt: 4 }}>
          <Stack direction="row" useFlexGap spacing={4}>
            <ItemFormTextField form={form} name={name} type="number" aria-label={title} />
            {unit && (
              <Typography variant="body2" sx={{ flexShrink: 0, pt: 5 }}>
                {unit}
              </Typography>
            )}
          </Stack>
        </Fade>
      )}
    </FormSection>
  );
}

/**
 * With the default of 0, switching the sale on leaves a price below the minimum of 100 in
 * itemRules, so the form isn't valid until a higher one is entered.
 */
export function ItemPriceSection({ form, defaultPrice = 0 }: { form: ItemForm; defaultPrice?: number }) {
  const { t } = useTranslator('consoleItemCreate');
  return (
    <NumberSection
      form={form}
      title={t('priceLabel')}
      description={t('priceDesc')}
      flag="hasPrice"
      name="price"
      on={t('availableForSale')}
      off={t('notForSale')}
      first={defaultPrice}
      none={0}
      unit={t('point')}
    />
  );
}

interface LimitSectionProps {
  form: ItemForm;
  defaultNumber?: number;
}

/**
 * Switching the limit on starts at 100 unless the caller passes `defaultNumber`; switching it off
 * stores null.
 */
export function ItemIssuedNumberSection({ form, defaultNumber = 100 }: LimitSectionProps) {
  const { t } = useTranslator('consoleItemCreate');
  return (
    <NumberSection
      form={form}
      title={t('issuedNumberLabel')}
      description={t('issuedNumberDesc')}
      flag="hasIssuedNumber"
      name="issuedNumber"
      on={t('limited')}
      off={t('noLimit')}
      first={defaultNumber}
      none={null}
    />
  );
}

export function ItemPurchaseLimitSection({ form, defaultNumber = 1 }: LimitSectionProps) {
  const { t } = useTranslator('consoleItemCreate');
  return (
    <NumberSection
      form={form}
      title={t('limitIssuedNumberLabel')}
      description={t('limitIssuedNumberDesc')}
      flag="hasPurchaseLimitByUser"
      name="purchaseLimitByUser"
      on={t('limited')}
      off={t('noLimit')}
      first={defaultNumber}
      none={null}
    />
  );
}
