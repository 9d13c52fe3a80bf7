/*
 * Tests the audio player through its buttons and through media events fired by hand, with two
 * players under one playback provider. The mocked `play` and `pause` only set `paused` and fire no
 * events, so a test that needs an event sends it itself. `renderPlayers` builds the page and
 * returns what the tests use to press buttons and to read the elements' state.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { getLocation, navigate } from '../router/location';
import { PageContext } from '../router/PageContext';
import { MediaPlaybackProvider } from './MediaPlaybackProvider';
import { SoundPlayer } from './SoundPlayer';

/** jsdom plays nothing; this much of an element's behaviour is what the player relies on. */
beforeEach(async () => {
  await initI18n();
  // A `function`, so that `this` is the element. The property is defined on the element itself and
  // hides the prototype's getter; `configurable` lets the next call define it again.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async function (this: HTMLMediaElement) {
    Object.defineProperty(this, 'paused', { value: false, configurable: true });
  });
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation(function (this: HTMLMediaElement) {
    Object.defineProperty(this, 'paused', { value: true, configurable: true });
  });
});

/**
 * `isStillActive` is a function, so a test can change its answer without rendering again.
 */
function renderPlayers(isStillActive = () => true) {
  const view = render(
    <PageContext value={{ location: getLocation(), params: {}, isStillActive }}>
      <MediaPlaybackProvider>
        {['one', 'other'].map((name) => (
          <section key={name} aria-label={name}>
            <SoundPlayer uri={`/${name}.mp3`} autoplay={false} />
          </section>
        ))}
      </MediaPlaybackProvider>
    </PageContext>,
  );
  const sounds = [...view.container.querySelectorAll('audio')];
  const press = (name: string, button: string) =>
    fireEvent.click(within(screen.getByRole('region', { name })).getByRole('button', { name: button }));
  // `playing` reads the elements anew at each call, in page order: [true, false] means that only
  // "one" plays.
  return { press, sounds, playing: () => sounds.map(({ paused }) => !paused) };
}

test('one sound plays at a time, and the first does not come back by itself', () => {
  const { press, playing } = renderPlayers();
  press('one', 'AudioPlay');
  expect(playing()).toEqual([true, false]);
  press('other', 'AudioPlay');
  expect(playing()).toEqual([false, true]);
  press('other', 'AudioPause');
  expect(playing()).toEqual([false, false]);
});

test("a sound that the headset's button resumes shows it, and stops when another starts", () => {
  const { press, sounds, playing } = renderPlayers();
  press('one', 'AudioPlay');
  press('one', 'AudioPause');
  // Starts the element without the player's button. The event after it is what a browser would
  // send, and the button must follow it.
  void sounds[0].play();
  fireEvent.play(sounds[0]);
  expect(within(screen.getByRole('region', { name: 'one' })).getByRole('button', { name: 'AudioPause' })).toBeTruthy();
  press('other', 'AudioPlay');
  expect(playing()).toEqual([false, true]);
});

test('a sound stays silent once the fan has left, also on Back before the next page has loaded', () => {
  let isActive = true;
  const { press, sounds, playing } = renderPlayers(() => isActive);
  const go = (path: string) =>
    act(() => {
      // Only "/" counts as the active page. The answer changes before `navigate`, so that
      // listeners to the navigation see the new one.
      isActive = path === '/';
      navigate(path);
    });
  press('one', 'AudioPlay');
  go('/elsewhere');
  expect(playing()).toEqual([false, false]);
  // The mocked `pause` was silent, so the event that a browser would send comes from here.
  fireEvent.pause(sounds[0]);

  // The headset's button.
  void sounds[0].play();
  fireEvent.play(sounds[0]);
  expect(playing()).toEqual([false, false]);
  go('/');
  expect(playing()).toEqual([false, false]);
});

test('skipping stays within the sound', () => {
  const { press, sounds } = renderPlayers();
  const sound = sounds[0];
  // With a length of 12 seconds, going back from 4 must stop at 0, and two steps forward from
  // there must stop at 12.
  Object.defineProperty(sound, 'duration', { value: 12 });
  sound.currentTime = 4;
  press('one', 'AudioRewind');
  expect(sound.currentTime).toBe(0);
  press('one', 'AudioForward');
  press('one', 'AudioForward');
  expect(sound.currentTime).toBe(12);
});

test('a browser that refuses to start without a tap of its own leaves the button on "play"', async () => {
  vi.mocked(HTMLMediaElement.prototype.play).mockRejectedValue(new DOMException('', 'NotAllowedError'));
  const { press } = renderPlayers();
  // The asynchronous `act` lets the rejected promise be handled before the check. Two "AudioPlay"
  // buttons mean that neither player has switched to "pause".
  await act(async () => press('one', 'AudioPlay'));
  expect(screen.getAllByRole('button', { name: 'AudioPlay' })).toHaveLength(2);
});

test('a duration that changes without an event is shown once the sound plays', async () => {
  const { press, sounds } = renderPlayers();
  const length = vi.spyOn(sounds[0], 'duration', 'get').mockReturnValue(0);
  // The event reports a duration of 0. The later change to 12 is silent, so "00:12" can appear
  // only if the duration is read again.
  fireEvent.durationChange(sounds[0]);
  length.mockReturnValue(12);
  press('one', 'AudioPlay');
  await screen.findByText('00:12');
});

test('a sound that stopped in a tunnel goes on there at the next tap', () => {
  const { press, sounds } = renderPlayers();
  const sound = sounds[0];
  const setState = (state: object) => {
    for (const [name, value] of Object.entries(state)) Object.defineProperty(sound, name, { value, configurable: true });
  };
  // Stands in for the browser's reload, which clears the error and fires `emptied`.
  vi.spyOn(sound, 'load').mockImplementation(() => {
    setState({ error: null });
    fireEvent.emptied(sound);
  });
  press('one', 'AudioPlay');
  setState({ readyState: 4 });
  sound.currentTime = 42;
  fireEvent.timeUpdate(sound);
  // As in WebKit.
  setState({ error: {} });
  // The error is already set when the time falls to 0, so this `timeupdate` must not replace the
  // remembered 42.
  sound.currentTime = 0;
  fireEvent.timeUpdate(sound);
  fireEvent.error(sound);

  press('one', 'AudioPlay');
  // The tap alone doesn't move the position: it is still 0 here and becomes 42 only when the sound
  // can play.
  expect(sound.currentTime).toBe(0);
  fireEvent.canPlay(sound);
  expect(sound.currentTime).toBe(42);

  // Its end led back to its start, which wasn't loaded any more.
  sound.currentTime = 0;
  // No error is set at this moment, unlike before, so 0 is a real position and replaces 42.
  fireEvent.seeking(sound);
  setState({ error: {} });
  fireEvent.error(sound);
  press('one', 'AudioPlay');
  fireEvent.canPlay(sound);
  expect(sound.currentTime).toBe(0);
});
