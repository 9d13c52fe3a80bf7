/*
 * Checks that `ProfileSoundPlayer` keeps its audio elements through a new render and pauses them
 * when it is unmounted.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { ProfileSoundPlayer } from './ProfileSoundPlayer';

// The identity service's own code runs in browsers only.
vi.mock('~/core/auth/session', () => ({ getStoredUser: async () => null }));

/**
 * Collects what the stubbed constructor makes. Nothing empties it, so a further test would also
 * find these elements.
 */
const made: HTMLAudioElement[] = [];

beforeEach(async () => {
  await initI18n();
  vi.stubGlobal('Audio', function makeAudio(uri: string) {
    const audio = Object.assign(document.createElement('audio'), { src: uri, pause: vi.fn() });
    made.push(audio);
    return audio;
  });
});

const Header = () => (
  <ProfileSoundPlayer
    resources={[
      { label: 'Wallpaper', resource: { uri: '/sea.mp3' } },
      { label: 'Avatar', resource: { uri: '/hello.mp3' } },
    ]}
  />
);

test('the music goes on while the header is drawn again, and ends when the fan leaves', () => {
  const { rerender, unmount } = render(<Header />);
  // Each render of `Header` passes a new array with the same addresses. If the player went by the
  // array's identity, there would be four elements now instead of two.
  rerender(<Header />);
  expect(made).toHaveLength(2);
  expect(made[0]!.pause).not.toHaveBeenCalled();
  unmount();
  for (const audio of made) expect(audio.pause).toHaveBeenCalled();
});
