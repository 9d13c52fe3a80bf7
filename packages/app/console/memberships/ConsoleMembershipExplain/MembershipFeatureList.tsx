/*
 * Lists what a membership offers and then gives the way to open one. Features that belong to a
 * module are left out where EnvironmentConfig has that module off. Below them, app decides between
 * a button to the create page and a notice that names the host.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, wholeWords } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { StorageImage } from '~/core/widgets/StorageImage';
import { StoreFallbackNotice } from '~/features/memberships/shared/StoreFallbackNotice';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Read once when the module loads, so the shown flags in features are fixed from then on.
 */
const { modules } = EnvironmentConfig;

/** `picture` is the number of its image in the storage. */
const features = [
  { picture: 1, title: 'postLimit', text: 'postLimitDetail', shown: true },
  { picture: 2, title: 'saleLimit', text: 'saleLimitDetail', shown: modules.item },
  { picture: 3, title: 'communityPost', text: 'communityPostDetail', shown: modules.thread },
  { picture: 4, title: 'membershipManagement', text: 'membershipManagementDetail', shown: true },
] as const;

/** `app` is the host at which a browser opens the membership that a phone's application can't. */
export function MembershipFeatureList({ app }: { app: string }) {
  // The title and text of a feature are keys of this namespace, so a new entry needs both of them
  // there.
  const { t } = useTranslator('consoleMembershipExplain');
  const { routerPages } = useRouter();
  // The image name uses the entry's own number, not its place after the filter: with the item and
  // thread modules off, entries 1 and 4 remain, and the second row still loads
  // membershipExplain_4.png. Without app the button is drawn even when the membership module is
  // off, but disabled.
  return (
    <>
      <Stack spacing={6}>
        {features
          .filter(({ shown }) => shown)
          .map(({ picture, title, text }) => (
            <Stack key={title} direction="row" spacing={4} sx={{ alignItems: 'center' }}>
              <StorageImage
                target="common"
                src={`images/console/membershipExplain_${picture}.png`}
                alt=""
                width={120}
                height={120}
                style={{ flexShrink: 0, borderRadius: '50%' }}
              />
              <div>
                <Typography variant="h5" component="h4">
                  {t(title)}
                </Typography>
                <Typography variant="body2" sx={{ pt: 2, ...wholeWords }}>
                  {t(text)}
                </Typography>
              </div>
            </Stack>
          ))}
      </Stack>
      <Box sx={{ py: 8, textAlign: 'center' }}>
        {app ? (
          <Box sx={{ border: 1, borderColor: 'grey.100', borderRadius: 2 }}>
            <Box sx={{ width: 275, maxWidth: '100%', mx: 'auto' }}>
              <StoreFallbackNotice title={t('cannotOpen')} hint={t('searchBrowser')} host={app} />
            </Box>
          </Box>
        ) : (
          <Button size="large" href={routerPages.ConsoleMembershipCreate} disabled={!modules.membership} sx={{ width: 244 }}>
            {t('openMembership')}
          </Button>
        )}
      </Box>
    </>
  );
}
