import { Button, Icons } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

/** A link to the artist's page as fans see it. */
export function ConsoleHeaderRight({ artistId }: { artistId: string }) {
  const { t } = useTranslator('consoleHome');
  const { routerPages, generatePath } = useRouter();
  return (
    <Button
      variant="text"
      startIcon={<Icons.Window color="inherit" />}
      href={generatePath(routerPages.ArtistTop, { artistId })}
      // This header has no title, so the link may be wider than the room that usually is at its end.
      sx={{ flexShrink: 0, maxWidth: 'none', px: 0, color: 'white', whiteSpace: 'nowrap' }}
    >
      {t('viewTheApp')}
    </Button>
  );
}
