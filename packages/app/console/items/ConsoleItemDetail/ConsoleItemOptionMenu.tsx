/*
 * Offers one menu option in the header, which opens the item's page in the artist's store as an
 * external link.
 */
import { Icons } from 'morvel-ui';
import { openExternalLink } from '~/core/links/useExternalLink';
import { useRouter } from '~/core/router/useRouter';
import { absoluteUrl } from '~/core/widgets/absoluteUrl';
import { useTranslator } from '~/locales/useTranslator';
import { OptionMenu } from '../../shell/OptionMenu';

export function ConsoleItemOptionMenu({ itemId = '', artistId }: { itemId?: string; artistId: string }) {
  const { t } = useTranslator('consoleItemDetail');
  const { routerPages } = useRouter();
  const label = (
    <>
      {t('openStore')}
      <Icons.Window fontSize="small" sx={{ ml: 2 }} />
    </>
  );
  // The address needs both ids and is built on selection. The option below stays disabled while
  // either one is empty.
  const onSelect = () => openExternalLink(absoluteUrl(routerPages.ArtistStoreItemDetail, { itemId, artistId }));
  return <OptionMenu options={[{ label, onSelect, disabled: !itemId || !artistId }]} />;
}
