/*
 * Floats a button over the artist's trades that opens an explanation and does not itself file a
 * request. The tap first passes the login guard, then opens the dialog; confirming there leads to
 * the artist's collections, and cancelling just closes it. Both the opening and the confirming are
 * tracked with the artist's id.
 */
import { CampaignModal, Icons } from 'morvel-ui';
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { FloatingAction } from '~/core/frame/FloatingAction';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';

const { applicationKey } = EnvironmentConfig;

/** The button that explains how to request a trade, and leads to the collections, where requests begin. */
export function TradeRequestFab({ artistId }: { artistId: string }) {
  const { t } = useTranslator('artistTrade');
  // Only the button's label comes from this second set of texts; the dialog uses the first.
  const { t: tRequest } = useTranslator('tradeRequestConfirm');
  const { router, routerPages, generatePath } = useRouter();
  const { analytics } = useAnalytics();
  const { handleLoginModal } = useLoginGuard();
  const [open, setOpen] = useState(false);

  // The button shows nothing but an icon, so the label is what screen readers announce.
  return (
    <>
      <FloatingAction
        aria-label={tRequest('title')}
        onClick={handleLoginModal(() => {
          // Tracking and opening both sit in the guarded callback, so neither happens unless the
          // guard runs it.
          analytics?.track('click_trade', { applicationKey, artistId });
          setOpen(true);
        })}
      >
        <Icons.TradeRequest color="inherit" />
      </FloatingAction>
      <CampaignModal
        type="square"
        open={open}
        onClose={() => setOpen(false)}
        banner={
          <StorageImage
            target="common"
            src="images/info/TradeRequestInfo.png"
            style={{ display: 'block', width: '100%', height: '100%', objectFit: 'cover' }}
          />
        }
        content={t('tradeRequestModalContent')}
        ok={{
          title: t('tradeRequestModalOK'),
          // Tracked before the route changes. The path carries the artist's id, so the collections
          // opened belong to the artist whose trades were on screen.
          onClick() {
            analytics?.track('click_toMyCollection', { applicationKey, artistId });
            router.push(generatePath(routerPages.ArtistCollections, { artistId }));
          },
        }}
        cancel={{ title: t('tradeRequestModalCancel') }}
      />
    </>
  );
}
