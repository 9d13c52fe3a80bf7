import { useMemo, useRef } from 'react';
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

  /** What the server has of a profile whose saving broke off. On a bad line, four requests in a row never get through. */
  const arrived = useRef<Record<string, string>>({});

  /** Sends a part of the profile, unless an earlier try has brought it there as it is now. */
  async function save<Value>(part: string, value: Value, send: (value: Value) => Promise<unknown>) {
    const written = JSON.stringify(value);
    if (arrived.current[part] === written) return;
    await send(value);
    arrived.current[part] = written;
  }

  async function onSubmitMyProfile(texts: ProfileTexts, { sns, textLink }: ProfileLinks) {
    const addresses = Object.fromEntries(sns.map(({ type, url }) => [type, url]));
    await save('sns', addresses, (inputs) => updateSns({ variables: { inputs } }));
    await save('text', texts.introduction, (profileText) => updateText({ variables: { profileText } }));
    await save('textLink', textLink, (inputs) => updateTextLink({ variables: { inputs } }));
    await updateProfile({ variables: { inputs: texts } });
    arrived.current = {};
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
