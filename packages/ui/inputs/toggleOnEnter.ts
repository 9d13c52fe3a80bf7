import type { KeyboardEvent } from 'react';

/** Lets Enter toggle a switch or checkbox. By default it submits the form, even if that is only half filled in. */
export function toggleOnEnter(event: KeyboardEvent<HTMLInputElement>) {
  if (event.key !== 'Enter') return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}
