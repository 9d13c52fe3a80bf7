/*
 * Offers the sounds of the profile by what is there, and draws nothing if there are none.
 */
import type { MediaResource } from '~/core/media/mediaResource';
import { ProfileSoundPlayer } from '~/core/media/ProfileSoundPlayer';
import { SoundButton } from '~/core/media/SoundButton';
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
    // With two sounds, labels are needed to tell them apart.
    const tracks = [
      { label: t('wallpaper'), resource: audioResource },
      { label: t('avatar'), resource: voiceResource },
    ];
    return <ProfileSoundPlayer resources={tracks} />;
  }
  // At most one of the two is set from here on, so the order of the operands doesn't matter.
  const sound = audioResource ?? voiceResource;
  return sound ? <SoundButton resource={sound} color="grey.600" /> : null;
}
