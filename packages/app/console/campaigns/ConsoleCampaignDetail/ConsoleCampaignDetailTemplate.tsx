/*
 * Lays out the artist's view of one campaign: image, overview, entry cards, and a bottom button
 * that leads to a confirm dialog. The hook supplies `state` and the actions; the template only
 * chooses what to show. Until the campaign is known, skeletons and placeholder cards fill the
 * page. Entering takes two steps: `onCheck` has to complete the cards, which sets `isConfirming`
 * and opens the dialog, and only its confirm button calls `onEnter`.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import { Layout } from 'morvel-ui';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { BottomBarButton } from '../../shell/BottomBarButton';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { EntryCardList } from './CampaignEntryCard';
import { CampaignEntryCardsPlaceholder } from './CampaignEntryCardsPlaceholder';
import { CampaignOverviewSection } from './CampaignOverviewSection';
import { CampaignOverviewSkeleton } from './CampaignOverviewSkeleton';
import { useConsoleCampaignDetail } from './useConsoleCampaignDetail';

export function ConsoleCampaignDetailTemplate(props: ViewProps<typeof useConsoleCampaignDetail>) {
  const { state, onCheck, onCancel, onEnter } = props;
  // `entry` is undefined when the artist can't enter, because the avatar is missing or the
  // campaign has been entered already. Both the button and the cards then disappear, while the
  // overview stays.
  const { campaign, eyecatch, hasAvatarImage, entry, failedTries, isConfirming, failure } = state;
  const { t } = useTranslator(['consoleCampaignDetail', 'common']);
  const { showError } = useMessage();
  const { routerPages } = useRouter();
  // `checking` keeps the button in its loading state while the cards are being completed. Files
  // still on their way to the server disable it separately, through `entry.sending`.
  const [check, checking] = useAsyncAction(onCheck);

  const bar = (
    <>
      {entry && (
        <BottomBarButton loading={checking} disabled={entry.sending.length > 0} onClick={() => check()}>
          {t('registerAndEnter')}
        </BottomBarButton>
      )}
    </>
  );

  return (
    <ConsoleScreenLayout
      page="ConsoleCampaignDetail"
      disabledScroll
      failure={failure}
      header={{ title: campaign?.title, defaultBackPage: routerPages.ConsoleCampaigns }}
    >
      <Layout.ContainerWithFixedBottomItem BottomItem={bar}>
        {campaign ? (
          <Box sx={{ height: 212, bgcolor: 'grey.100' }}>
            {campaign.thumbnail?.uri && <img src={campaign.thumbnail.uri} alt="" style={cover} />}
          </Box>
        ) : (
          <Skeleton variant="rectangular" height={212} />
        )}
        <Box sx={{ px: 5 }}>
          {campaign ? (
            <CampaignOverviewSection campaign={campaign} eyecatch={eyecatch} hasAvatarImage={hasAvatarImage} />
          ) : (
            <>
              <CampaignOverviewSkeleton />
              <CampaignEntryCardsPlaceholder />
            </>
          )}
          {entry && <EntryCardList {...entry} failedTries={failedTries} />}
        </Box>
      </Layout.ContainerWithFixedBottomItem>
      <ConfirmDialog
        open={isConfirming}
        onClose={onCancel}
        title={t('entryModalTitle')}
        content={t('entryModalDesc')}
        cancelText={t('cancel')}
        confirmText={t('entryBtn')}
        onConfirm={onEnter}
        successText={t('success')}
        onError={(error) => {
          // An error from `onEnter` is both reported and shown to the artist. Failed checks of the
          // cards don't come through here; `onCheck` shows its own message.
          captureError(error, 'CampaignItemForm');
          showError(error);
        }}
        staysOpenOnRefusal
      />
    </ConsoleScreenLayout>
  );
}

/**
 * `as const` keeps `'cover'` and `'block'` as literal types, which the `style` prop needs; as
 * plain strings they would not fit. It may stand below the template because it is read only when
 * that renders.
 */
const cover = { display: 'block', width: '100%', height: '100%', objectFit: 'cover' } as const;

/**
 * The hook returns its callbacks under `actions`, but the template receives them as props beside
 * `state`.
 */
export const ConsoleCampaignDetailContainer = createContainer(useConsoleCampaignDetail, ConsoleCampaignDetailTemplate);
