/*
 * Shows one owned item and holds the state of all that opens over it: the enlarged view, the
 * answer to setting it in the profile, and the notice about NFTs being issued. `OwnedItemTypeView`
 * draws the item and reports taps through callbacks. `isFlipped` goes to it and to `ItemViewer`,
 * so both know which side is up.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { ItemViewer } from '~/core/media/ItemViewer';
import { useMessage } from '~/core/messages/useMessage';
import { isRefusal } from '~/data/client/OperationError';
import type { ItemDescriptionFragment } from '~/data/documents/fragments/ItemDescription.generated';
import { NftTokenStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { CustomProfileSetModal } from '../CustomProfileSetModal';
import { NftIssuingNoticeModal } from '../NftIssuingNoticeModal';
import type { OwnedItemDetailTemplateProps } from './OwnedItemDetailTemplate';
import { OwnedItemTypeView } from './OwnedItemTypeView';
import type { OwnedItem } from './useOwnedItemActions';

interface OwnedItemDetailBodyProps extends Omit<OwnedItemDetailTemplateProps, 'state' | 'onClickShare' | 'onClose'> {
  loading: boolean;
  portfolio: OwnedItem;
  item: ItemDescriptionFragment;
}

export function OwnedItemDetailBody({ onSettingAvatar, onSettingWallpaper, ...view }: OwnedItemDetailBodyProps) {
  const { t } = useTranslator('ownedItemDetail');
  const { showError } = useMessage();
  const { portfolio, item } = view;
  const [isFlipped, setIsFlipped] = useState(false);
  const [expanded, setExpanded] = useState(false);
  // One value for both answers, so a success and a refusal can't show together.
  const [dialog, setDialog] = useState<'set' | 'refused' | null>(null);
  /** The record for which the notice below has been closed. It comes again when the record has changed. */
  const [noticeClosedFor, setNoticeClosedFor] = useState<OwnedItem | null>(null);
  // One serial in processing is enough; a record without serials counts as not issuing.
  const isIssuing = portfolio.serials?.some(({ nftToken }) => nftToken?.status === NftTokenStatus.Processing) ?? false;

  // Takes the request as an argument, so avatar and wallpaper share one busy flag. No dialog opens
  // before the request has settled: success leads to "set", a refusal to "refused", and any other
  // error to a message without a dialog.
  const [setInProfile, customProfileUpdating] = useAsyncAction(async (send: () => Promise<unknown>) => {
    try {
      await send();
      setDialog('set');
    } catch (error) {
      // Only the server knows that the item is being traded.
      if (isRefusal(error)) setDialog('refused');
      else showError(error);
    }
  });

  // The viewer gets `resource` only for an image that has one; everything else, an image without a
  // resource included, is shown by its thumbnail. The notice compares records by identity: a newly
  // loaded one opens it again while a serial is still processing, even if its contents are equal.
  return (
    <>
      <OwnedItemTypeView
        {...view}
        customProfileUpdating={customProfileUpdating}
        isFlipped={isFlipped}
        onReverseThumbnail={() => setIsFlipped(!isFlipped)}
        onExpand={() => setExpanded(true)}
        onSetAvatar={() => setInProfile(onSettingAvatar)}
        onSetWallpaper={() => setInProfile(onSettingWallpaper)}
      />
      <ItemViewer
        open={expanded}
        onClose={() => setExpanded(false)}
        isFlipped={isFlipped}
        {...(item.type === 'image' && item.resource ? { resource: item.resource } : { thumbnail: item.thumbnail })}
      />
      <CustomProfileSetModal
        open={dialog === 'set'}
        onClose={() => setDialog(null)}
        type={item.type === 'avatar' || item.type === 'wallpaper' ? item.type : undefined}
      />
      <InformationModal
        open={dialog === 'refused'}
        onClose={() => setDialog(null)}
        title={t('noSettingConfirmTitle')}
        content={t('noSettingConfirmContent')}
        buttons={
          <Button size="large" onClick={() => setDialog(null)} sx={{ width: 212 }}>
            {t('ok')}
          </Button>
        }
      />
      <NftIssuingNoticeModal open={isIssuing && noticeClosedFor !== portfolio} onClose={() => setNoticeClosedFor(portfolio)} />
    </>
  );
}
