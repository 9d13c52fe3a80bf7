/*
 * Shows merchandise on the flip card, with a link to delivery management below its name.
 */
import { Button } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleItemLayout, type ConsoleItemViewProps } from './ConsoleItemLayout';

export function ConsoleMerchItemView(view: ConsoleItemViewProps) {
  const { t } = useTranslator('consoleItemDetail');
  const { routerPages } = useRouter();
  // The link carries no item id, so it is the same for all merchandise and works while the item
  // loads.
  return (
    <ConsoleItemLayout
      {...view}
      controls={
        <Button variant="outlined" href={routerPages.DeliveryManagement}>
          {t('merchButtonWord')}
        </Button>
      }
    />
  );
}
