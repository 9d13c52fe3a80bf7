/*
 * Renders the player of a profile's sounds in a page context and checks when its two audio
 * elements are paused. The stubbed `Audio` constructor collects the elements in `created`, and
 * `isActive` decides what the page context answers, so the page can be left without unmounting
 * anything.
 */
import { act, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { getLocation, navigate } from '../router/location';
import { PageContext } from '../router/PageContext';
import { ProfileSoundPlayer } from './ProfileSoundPlayer';

// The identity service's own code runs in browsers only.
vi.mock('../auth/session', () => ({ getStoredUser: async () => null }));

const created: HTMLAudioElement[] = [];

beforeEach(async () => {
  await initI18n();
  // An ordinary function, since an arrow function can't be called with `new`. The element it
  // returns becomes the result of `new`.
  vi.stubGlobal('Audio', function makeAudio() {
    const audio = Object.assign(document.createElement('audio'), { pause: vi.fn() });
    created.push(audio);
    return audio;
  });
});

let isActive = true;

const Header = () => (
  <PageContext value={{ location: getLocation(), params: {}, isStillActive: () => isActive }}>
    <ProfileSoundPlayer
      resources={[
        { label: 'Wallpaper', resource: { uri: '/sea.mp3' } },
        { label: 'Avatar', resource: { uri: '/hello.mp3' } },
      ]}
    />
  </PageContext>
);

test('the music goes on while the header rerenders, and ends when the fan leaves, though the screen is still mounted', () => {
  const { rerender } = render(<Header />);
  rerender(<Header />);
  expect(created).toHaveLength(2);
  expect(created[0].pause).not.toHaveBeenCalled();
  // Set before navigating, so that code run by the navigation already gets the new answer.
  isActive = false;
  act(() => navigate('/elsewhere'));
  for (const audio of created) expect(audio.pause).toHaveBeenCalled();
});
