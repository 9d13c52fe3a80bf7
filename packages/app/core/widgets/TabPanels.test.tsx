/*
 * Takes one mounted `TabPanels` through the values 0, 1, 2 and 0 again, with typed text as the
 * sign of whether the first panel kept its state.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { TabPanels } from './TabPanels';

test('a panel that was left begins anew, and one that does not exist shows nothing', () => {
  const panels = (value: number) => (
    <TabPanels value={value}>
      <input aria-label="first" />
      <input aria-label="second" />
    </TabPanels>
  );
  const { rerender } = render(panels(0));
  fireEvent.change(screen.getByLabelText('first'), { target: { value: 'typed' } });
  rerender(panels(1));
  expect(screen.queryByLabelText('first')).toBeNull();
  // Index 2 is past the two children, so no panel matches and neither input is rendered.
  rerender(panels(2));
  expect(screen.queryByRole('textbox')).toBeNull();
  rerender(panels(0));
  expect(screen.getByLabelText<HTMLInputElement>('first').value).toBe('');
});
