import { useMemo } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { whyMissing } from '~/core/frame/whyMissing';
import { usePhotoUpload } from '~/core/uploads/usePhotoUpload';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { ArtistUpdateArtistProfileDocument } from '~/data/documents/ArtistUpdateArtistProfile.generated';
import {
  ConsoleMyProfileEditDocument,
  UpdateArtistProfileTextDocument,
  UpdateArtistSnsDocument,
  UpdateArtistTextLinkDocument,
} from './ConsoleMyProfileEdit.generated';
import { type ProfileLinks, type ProfileTexts, toProfileLinks, toProfileTexts } from './profileForm';

export function useConsoleMyProfileEdit() {
  const { reloadUser } = useAuth();
  const answer = useQuery(ConsoleMyProfileEditDocument);
  const { pickAndUpload, isSending } = usePhotoUpload();
  // Only the last answer has all of it; the others would show half-saved profiles.
  const beside = { fetchPolicy: 'no-cache' } as const;
  const [updateSns] = useMutation(UpdateArtistSnsDocument, beside);
  const [updateText] = useMutation(UpdateArtistProfileTextDocument, beside);
  const [updateTextLink] = useMutation(UpdateArtistTextLinkDocument, beside);
  const [updateProfile] = useMutation(ArtistUpdateArtistProfileDocument);
  const artist = answer.data?.artist;
  const stored = useMemo(() => artist && { texts: toProfileTexts(artist), links: toProfileLinks(artist) }, [artist]);

  async function onSubmitMyProfile(texts: ProfileTexts, { sns, textLink }: ProfileLinks) {
    await updateSns({ variables: { inputs: Object.fromEntries(sns.map(({ type, url }) => [type, url])) } });
    await updateText({ variables: { profileText: texts.introduction } });
    await updateTextLink({ variables: { inputs: textLink } });
    await updateProfile({ variables: { inputs: texts } });
    // The profile is saved. What the session says of its user is read again at the next start.
    await reloadUser().catch(() => undefined);
  }

  return {
    state: {
      // No form before the profile is there: saving an empty one would take all links away.
      stored,
      avatarUrl: artist?.avatar?.smallUri,
      isSending,
      failure: whyMissing(answer, stored),
    },
    actions: { onSubmitMyProfile, onClickAvatar: pickAndUpload },
  };
}
