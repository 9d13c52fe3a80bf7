/*
 * Chooses the control for the sounds of a profile by how many there are, and renders nothing
 * without any.
 */
import { ProfileSoundPlayer } from '~/features/items/shared/media/ProfileSoundPlayer';
import { SoundButton } from '~/features/items/shared/media/SoundButton';
import type { MediaResource } from '~/features/items/shared/media/mediaResource';
import { useTranslator } from '~/locales/useTranslator';

interface ProfileSoundChooserProps {
  /** Of the wallpaper. */
  audioResource?: MediaResource | null;
  /** Of the avatar. */
  voiceResource?: MediaResource | null;
}

/** One sound has a button, two have a menu. */
export function ProfileSoundChooser({ audioResource, voiceResource }: ProfileSoundChooserProps) {
  const { t } = useTranslator('myProfile');
  if (audioResource && voiceResource) {
    // The order of this list is the order handed to the player: wallpaper first, then avatar.
    const tracks = [
      { label: t('wallpaper'), resource: audioResource },
      { label: t('avatar'), resource: voiceResource },
    ];
    return <ProfileSoundPlayer resources={tracks} />;
  }
  // At most one of the two is set here, so the order of the operands decides nothing.
  const sound = audioResource ?? voiceResource;
  return sound ? <SoundButton resource={sound} color="grey.600" /> : null;
}
