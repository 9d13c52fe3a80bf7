/*
 * The row below the image: the end date, a button that asks the parent to show the description,
 * and a link to the gacha's item list.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface GachaInfoBarProps {
  gachaId: string;
  /**
   * Expects formatted text. If it is missing, the empty caption still grows and keeps the buttons
   * on the right.
   */
  endAt?: string | null;
  onClickDetail: () => void;
}

export function GachaInfoBar({ gachaId, endAt, onClickDetail }: GachaInfoBarProps) {
  const { t } = useTranslator('gachaDetail');
  const { routerPages, generatePath } = useRouter();
  return (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center', minHeight: 56, px: 5 }}>
      <Typography variant="caption" sx={{ flexGrow: 1, color: 'text.secondary' }}>
        {endAt}
      </Typography>
      <Button variant="outlined" size="small" onClick={onClickDetail}>
        {t('detail')}
      </Button>
      <Button variant="outlined" size="small" href={generatePath(routerPages.GachaItemList, { gachaId })}>
        {t('emissionList')}
      </Button>
    </Stack>
  );
}
