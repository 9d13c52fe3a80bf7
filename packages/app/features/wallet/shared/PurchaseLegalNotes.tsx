/*
 * Shows the note on cancelling a purchase, with links to two help pages below it. It takes no
 * props, so a screen that sells something can include it as it is.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { balancedText, TextLink } from 'morvel-ui';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import { useTranslator } from '~/locales/useTranslator';

/** The notes that the law requires wherever something is sold. */
export function PurchaseLegalNotes() {
  const { t } = useTranslator('prepaidPointCharge');
  return (
    <Card elevation={0} sx={{ my: 5, px: 4, py: 5, borderRadius: 2, bgcolor: 'grey.50', textAlign: 'center' }}>
      <Typography variant="caption" component="p" sx={balancedText}>
        {t('cancelPurchaseNote')}
      </Typography>
      <Stack direction="row" sx={{ flexWrap: 'wrap', justifyContent: 'center', columnGap: 5, rowGap: 2, mt: 3 }}>
        <HelpLink topic="wageSettlementMethod" />
        <HelpLink topic="specifiedCommercialTransactionLaw" />
      </Stack>
    </Card>
  );
}

/**
 * The topic serves twice, for the page's address and as the key of the label, so a new one needs
 * both a help page and a translation.
 */
function HelpLink({ topic }: { topic: 'wageSettlementMethod' | 'specifiedCommercialTransactionLaw' }) {
  const { t } = useTranslator('prepaidPointCharge');
  // useExternalLink is a hook, so it has to run on each render; its props are spread last and win
  // over those before them.
  return (
    <TextLink component="button" type="button" variant="caption" {...useExternalLink(helpPageUrl(topic))}>
      {t(topic)}
    </TextLink>
  );
}
