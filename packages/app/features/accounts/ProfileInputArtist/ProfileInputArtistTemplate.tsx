import { Button } from 'morvel-ui';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { AccountPage } from '../shared/AccountPage';
import { ProfileInputArtistForm } from './ProfileInputArtistForm';
import type { useProfileInputArtist } from './useProfileInputArtist';

export function ProfileInputArtistTemplate({ state, onSkip, ...actions }: ViewProps<typeof useProfileInputArtist>) {
  const { t } = useTranslator('profileInputArtist');
  const skip = (
    <Button variant="text" onClick={onSkip} sx={{ flexShrink: 0, minWidth: 0, px: 0, whiteSpace: 'nowrap' }}>
      {t('skip')}
    </Button>
  );
  return (
    <AccountPage page="ProfileInputArtist" margin header={{ title: t('title'), back: false, right: skip }}>
      <ProfileInputArtistForm state={state} {...actions} />
    </AccountPage>
  );
}
