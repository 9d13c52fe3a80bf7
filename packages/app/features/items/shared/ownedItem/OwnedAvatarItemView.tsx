/*
 * Lays out an owned avatar with a button that sets it in the profile, next to one for its voice or
 * for turning the card.
 */
import { IconButton } from 'morvel-ui';
import { SoundButton } from '~/core/media/SoundButton';
import { OwnedItemLayout, type OwnedItemViewProps, roundButton, useFlipButton } from './OwnedItemLayout';

export function OwnedAvatarItemView({ onSetAvatar, ...view }: OwnedItemViewProps & { onSetAvatar: () => void }) {
  // Called even if the item has a voice and the result goes unused, because a hook can't depend on
  // a condition.
  const flipButton = useFlipButton(view.onReverseThumbnail);
  const voice = view.item.avatarResources?.voiceResource;
  return (
    <OwnedItemLayout
      {...view}
      size="large-square"
      buttons={
        <>
          {voice ? <SoundButton resource={voice} bgcolor="primary.main" color="white" /> : <IconButton.Rotate {...flipButton} />}
          <IconButton.Avatar {...roundButton} onClick={onSetAvatar} />
        </>
      }
    />
  );
}
