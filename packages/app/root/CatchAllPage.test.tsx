/*
 * Renders the catch-all page with a router that throws, and expects the heading of the server
 * error page in its place.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { CatchAllPage } from './CatchAllPage';

vi.mock('~/core/auth/loadFirebase', () => ({ loadFirebase: async () => ({}) }));
vi.mock('./AppRouter', () => ({
  AppRouter() {
    throw new Error('No way from here.');
  },
}));

test('a router that fails leaves no blank page', async () => {
  await initI18n();
  // React logs errors that a boundary catches; this keeps the expected one out of the output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  render(<CatchAllPage />);
  expect(await screen.findByRole('heading')).toHaveProperty('textContent', '500 Server Error');
});
