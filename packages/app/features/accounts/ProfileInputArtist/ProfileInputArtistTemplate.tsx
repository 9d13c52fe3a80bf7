/*
 * Frames the profile form with a header that offers skipping instead of going back. The hook's
 * actions are split here: onSkip goes to the header button and the rest to the form.
 */
import { Button } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ProfileInputArtistForm } from './ProfileInputArtistForm';
import { useProfileInputArtist } from './useProfileInputArtist';

export function ProfileInputArtistTemplate({ state, onSkip, ...actions }: ViewProps<typeof useProfileInputArtist>) {
  const { t } = useTranslator('profileInputArtist');
  // Skipping saves nothing; it goes to the same destination that a finished form leads to.
  const skip = (
    <Button variant="text" onClick={onSkip} sx={{ flexShrink: 0, minWidth: 0, px: 0, whiteSpace: 'nowrap' }}>
      {t('skip')}
    </Button>
  );
  return (
    <PageFrame page="ProfileInputArtist" margin header={{ title: t('title'), back: false, right: skip }}>
      <ProfileInputArtistForm state={state} {...actions} />
    </PageFrame>
  );
}

export const ProfileInputArtistContainer = createContainer(useProfileInputArtist, ProfileInputArtistTemplate);
