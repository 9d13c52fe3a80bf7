/*
 * Shows one speaker button for a sound and picks the way to play it by whether the resource is
 * encrypted. The two cases are separate components because they call different hooks, and a
 * component may not call hooks conditionally. Both pass the remaining props, the colours, on to
 * the same icon.
 */
import { DRMPlayerContainer } from './DRMPlayerContainer';
import { isEncrypted, type MediaResource } from './mediaResource';
import { playMedia } from './playMedia';
import { type SoundToggleColors, SoundToggleIcon } from './SoundToggleIcon';
import { useAudioElement } from './useAudioElement';
import { useDRMPlayer } from './useDRMPlayer';
import { useMediaState } from './useMediaState';
import { usePauseOnLeave } from './usePauseOnLeave';

interface SoundButtonProps extends SoundToggleColors {
  resource: MediaResource;
}

/** A button that plays and pauses one sound. Several of them may play at the same time. */
export const SoundButton = (props: SoundButtonProps) =>
  isEncrypted(props.resource) ? <EncryptedSoundButton {...props} /> : <PlainSoundButton {...props} />;

function PlainSoundButton({ resource, ...colors }: SoundButtonProps) {
  const { playing, play, pause } = useAudioElement({ uri: resource.smallUri ?? '' });
  return <SoundToggleIcon playing={playing} onClickPlay={play} onClickPause={pause} {...colors} />;
}

/**
 * The container is rendered even while there is no player, because `ref` gives the hook its
 * element. The button follows once there is a player to control.
 */
function EncryptedSoundButton({ resource, ...colors }: SoundButtonProps) {
  const { player, ref } = useDRMPlayer(resource);
  const { playing } = useMediaState(player);
  usePauseOnLeave(player);
  return (
    <>
      <DRMPlayerContainer ref={ref} />
      {player && (
        <SoundToggleIcon
          playing={playing}
          onClickPlay={() => playMedia(player)}
          onClickPause={() => player.pause()}
          {...colors}
        />
      )}
    </>
  );
}
