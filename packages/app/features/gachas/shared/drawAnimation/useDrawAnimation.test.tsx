/*
 * Checks that a result which is ready while the page is hidden is held back, and shown on return
 * only if the fan is still on its screen.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { getLocation } from '~/core/router/location';
import { ShownPageContext } from '~/core/router/shownPage';
import { useDrawAnimation } from './useDrawAnimation';

test.each([
  ['comes back to this screen', true],
  ['comes back to another one', false],
])('a result that is ready out of sight waits for the fan, who %s', async (_, comesBackHere) => {
  // `isMeant` reads this at each call, so changing it moves the fan without a new render.
  let isHere = true;
  const page = { location: getLocation(), params: {}, isMeant: () => isHere };
  const { result } = renderHook(() => useDrawAnimation(null), {
    wrapper: ({ children }) => <ShownPageContext value={page}>{children}</ShownPageContext>,
  });
  const showResult = vi.fn();
  const view = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  // Without an animation the result is due at once, so only the hidden page can hold it back.
  await result.current.playAnimation(null, showResult);
  expect(showResult).not.toHaveBeenCalled();

  isHere = comesBackHere;
  view.mockRestore();
  // Restoring the spy fires no event, so the test sends it.
  document.dispatchEvent(new Event('visibilitychange'));
  expect(showResult).toHaveBeenCalledTimes(comesBackHere ? 1 : 0);
});
