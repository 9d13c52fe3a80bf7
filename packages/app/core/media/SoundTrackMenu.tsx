/*
 * Draws a speaker button that opens a menu, where each item starts or stops one sound. Whether a
 * sound plays is stored only in its media element: the element's events cause a rerender, which
 * reads the state from there again.
 */
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { Icons } from 'morvel-ui';
import { useEffect, useReducer, useRef, useState } from 'react';
import { playMedia } from './playMedia';
import { SoundToggleIcon } from './SoundToggleIcon';
import { usePauseOnLeave } from './usePauseOnLeave';

interface TrackPlayer {
  label: string;
  player: HTMLMediaElement;
}

const stateEvents = ['play', 'pause', 'ended'];

const isPlaying = ({ player }: TrackPlayer) => !player.paused && !player.ended;

/** A speaker button with a menu that starts and stops several sounds, which may play at the same time. */
export function SoundTrackMenu({ players }: { players: TrackPlayer[] }) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const [open, setOpen] = useState(false);
  const button = useRef<HTMLSpanElement>(null);
  const show = () => setOpen(true);
  usePauseOnLeave(...players.map(({ player }) => player));

  useEffect(() => {
    // The controller itself serves as the listener options, since it has a `signal` property. One
    // `abort` then removes the listeners from all players.
    const listening = new AbortController();
    for (const { player } of players) {
      for (const event of stateEvents) player.addEventListener(event, rerender, listening);
    }
    return () => listening.abort();
  }, [players]);

  // Stopping also returns to the start, so the next tap plays the sound from 0. The other sounds
  // are left alone.
  function toggle({ player }: TrackPlayer) {
    setOpen(false);
    if (player.paused) return playMedia(player);
    player.pause();
    player.currentTime = 0;
  }

  // One playing sound is enough to show the speaker as on. `anchorEl` is a function because the
  // ref is still empty during the first render.
  return (
    <>
      <span ref={button}>
        <SoundToggleIcon playing={players.some(isPlaying)} onClickPlay={show} onClickPause={show} />
      </span>
      <Menu anchorEl={() => button.current} open={open} onClose={() => setOpen(false)} keepMounted>
        {players.map((track) => (
          <MenuItem
            key={track.label}
            role="menuitemcheckbox"
            aria-checked={isPlaying(track)}
            onClick={() => toggle(track)}
            sx={{ gap: 2, width: 200, bgcolor: 'grey.50' }}
          >
            {isPlaying(track) && <Icons.Check fontSize="xSmall" />}
            <span>{track.label}</span>
          </MenuItem>
        ))}
      </Menu>
    </>
  );
}
