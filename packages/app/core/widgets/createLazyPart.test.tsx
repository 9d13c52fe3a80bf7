import { render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { MissingBundle } from '../router/MissingBundle';
import { createLazyPart } from './createLazyPart';

void initI18n();

test('a part whose file went with a new release loads the page anew, and offers another try if that was in vain', async () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { ...window.location, reload });
  vi.stubGlobal('fetch', async () => ({ status: 200 }));
  const Part = createLazyPart(() => Promise.reject(new MissingBundle('assets/Part-1a2b3c4d.js', undefined, 404)), 'Part');
  render(<Part />);
  await waitFor(() => expect(reload).toHaveBeenCalledOnce());
  expect(screen.queryByRole('button')).toBeNull();

  render(<Part />);
  await screen.findByRole('button');
  expect(reload).toHaveBeenCalledOnce();
});
