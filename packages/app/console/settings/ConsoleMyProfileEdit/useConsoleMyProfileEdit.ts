import { useRef } from 'react';
import { useReloadUser } from '~/core/auth/useReloadUser';
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { usePhotoUpload } from '~/core/uploads/usePhotoUpload';
import { useMutation } from '~/data/client/useMutation';
import { ArtistUpdateArtistProfileDocument } from '~/data/documents/ArtistUpdateArtistProfile.generated';
import {
  ConsoleMyProfileEditDocument,
  UpdateArtistProfileTextDocument,
  UpdateArtistSnsDocument,
  UpdateArtistTextLinkDocument,
} from './ConsoleMyProfileEdit.generated';
import { type ConsoleProfile, toProfile } from './profileForm';

export function useConsoleMyProfileEdit() {
  const reloadUser = useReloadUser();
  // The form waits for the stored profile: an empty form would delete all links when saved.
  const { data, record, failure } = useStoredRecord(
    ConsoleMyProfileEditDocument,
    {},
    ({ artist }) => artist && toProfile(artist),
  );
  const { pickAndUpload, isSending } = usePhotoUpload();
  // Four requests save the profile. Only the last answer has all of it; the others would show a profile that is half new.
  const uncached = { fetchPolicy: 'no-cache' } as const;
  const [updateSns] = useMutation(UpdateArtistSnsDocument, uncached);
  const [updateText] = useMutation(UpdateArtistProfileTextDocument, uncached);
  const [updateTextLink] = useMutation(UpdateArtistTextLinkDocument, uncached);
  const [updateProfile] = useMutation(ArtistUpdateArtistProfileDocument);

  /**
   * The parts that a failed try has saved, as JSON. The next try leaves them out: on a bad line four requests in a row might
   * never succeed.
   */
  const savedParts = useRef<Record<string, string>>({});

  /** Saves a part of the profile, unless an earlier try has saved the same. */
  async function save<Value>(part: string, value: Value, send: (value: Value) => Promise<unknown>) {
    const json = JSON.stringify(value);
    if (savedParts.current[part] === json) return;
    // If no answer comes, it is unknown which value the server has.
    delete savedParts.current[part];
    await send(value);
    savedParts.current[part] = json;
  }

  async function onSubmitMyProfile({ sns, textLink, ...texts }: ConsoleProfile) {
    const urls = Object.fromEntries(sns.map(({ type, url }) => [type, url]));
    await save('sns', urls, (inputs) => updateSns({ variables: { inputs } }));
    await save('text', texts.introduction, (profileText) => updateText({ variables: { profileText } }));
    await save('textLink', textLink, (inputs) => updateTextLink({ variables: { inputs } }));
    await updateProfile({ variables: { inputs: texts } });
    savedParts.current = {};
    await reloadUser();
  }

  return {
    state: { record, avatarUrl: data?.artist?.avatar?.smallUri, isSending, failure },
    actions: { onSubmitMyProfile, onClickAvatar: pickAndUpload },
  };
}
