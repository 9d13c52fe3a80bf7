/*
 * A floating link to the page for creating a thread, with the login guard on its click.
 * `handleLoginModal()` is called while rendering, and what it returns is the click handler. The
 * icon has no text, so `aria-label` names the link.
 */
import { Icons } from 'morvel-ui';
import { FloatingAction } from '~/core/frame/FloatingAction';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

export function ThreadCreateButton({ artistId }: { artistId: string }) {
  const { t } = useTranslator('threadCreate');
  const { routerPages, generatePath } = useRouter();
  const { handleLoginModal } = useLoginGuard();
  return (
    <FloatingAction
      href={generatePath(routerPages.ArtistThreadCreate, { artistId })}
      aria-label={t('title')}
      onClick={handleLoginModal()}
    >
      <Icons.Pencil color="inherit" />
    </FloatingAction>
  );
}
