import { act, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { getLocation, navigate } from '../router/location';
import { PageContext } from '../router/PageContext';
import { ProfileSoundPlayer } from './ProfileSoundPlayer';

// The identity service's own code runs in browsers only.
vi.mock('../auth/session', () => ({ getStoredUser: async () => null }));

const made: HTMLAudioElement[] = [];

beforeEach(async () => {
  await initI18n();
  vi.stubGlobal('Audio', function makeAudio() {
    const audio = Object.assign(document.createElement('audio'), { pause: vi.fn() });
    made.push(audio);
    return audio;
  });
});

let isHere = true;

const Header = () => (
  <PageContext value={{ location: getLocation(), params: {}, isStillActive: () => isHere }}>
    <ProfileSoundPlayer
      resources={[
        { label: 'Wallpaper', resource: { uri: '/sea.mp3' } },
        { label: 'Avatar', resource: { uri: '/hello.mp3' } },
      ]}
    />
  </PageContext>
);

test('the music goes on while the header is drawn again, and ends when the fan leaves, though the screen still stands', () => {
  const { rerender } = render(<Header />);
  rerender(<Header />);
  expect(made).toHaveLength(2);
  expect(made[0]!.pause).not.toHaveBeenCalled();
  isHere = false;
  act(() => navigate('/elsewhere'));
  for (const audio of made) expect(audio.pause).toHaveBeenCalled();
});
