/*
 * Checks that starting one PostVideo pauses another under the same MediaPlaybackProvider, even
 * with equal uris.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { MediaPlaybackProvider } from '~/core/media/MediaPlaybackProvider';
import { PostVideo } from './PostVideo';

test('a video that starts stops the one before, also when both posts show the same file', () => {
  // Replaced on the prototype, so one spy records the calls of both players.
  const pause = vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  const { container } = render(
    <MediaPlaybackProvider>
      <PostVideo uri="/video.mp4" />
      <PostVideo uri="/video.mp4" />
    </MediaPlaybackProvider>,
  );
  const [one, other] = container.querySelectorAll('video');
  fireEvent.play(one);
  expect(pause).not.toHaveBeenCalled();
  fireEvent.play(other);
  expect(pause).toHaveBeenCalledOnce();
  // The recorded `this` tells which element was paused; the count alone couldn't.
  expect(pause.mock.contexts[0]).toBe(one);
});
