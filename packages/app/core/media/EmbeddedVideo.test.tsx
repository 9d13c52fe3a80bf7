/*
 * Renders embedded videos and plays the part of the service's player: `message` events stand for a
 * video that starts, and a spy on each frame's `postMessage` records what it is told.
 */
import { act, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { EmbeddedVideo } from './EmbeddedVideo';
import { MediaPlaybackProvider } from './MediaPlaybackProvider';

test('a video that starts pauses the one before, also when that one starts again', () => {
  const { container } = render(
    <MediaPlaybackProvider>
      <EmbeddedVideo videoId="one" title="one" />
      <EmbeddedVideo videoId="other" title="other" />
    </MediaPlaybackProvider>,
  );
  const messages: string[] = [];
  const [one, other] = [...container.querySelectorAll('iframe')].map(({ contentWindow, title }) => {
    // Records the command with the frame's title, as in "pause one", so that a single list shows
    // both what was sent and to whom.
    if (contentWindow)
      vi.spyOn(contentWindow, 'postMessage').mockImplementation(({ type }) => void messages.push(`${type} ${title}`));
    return contentWindow;
  });
  // `act` lets the new state and the effect cleanups, which send the pause, finish before the next
  // expectation.
  const start = (source: Window | null | undefined) =>
    act(() => window.dispatchEvent(new MessageEvent('message', { source, data: { type: 'play' } })));

  start(one);
  expect(messages).toEqual([]);
  start(other);
  start(one);
  expect(messages).toEqual(['pause one', 'pause other']);
  // Any page can send a message.
  start(window);
  expect(messages).toHaveLength(2);
});

test('a tenant without a player shows no frame, which would hold the application itself', () => {
  vi.spyOn(EnvironmentConfig, 'videoPlayerUrl', 'get').mockReturnValue('');
  expect(render(<EmbeddedVideo videoId="one" title="one" />).container.innerHTML).toBe('');
});
