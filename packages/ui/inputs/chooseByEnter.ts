import type { KeyboardEvent } from 'react';

/** For what is switched or ticked. Browsers would send the form at Enter instead, half-written as it may be. */
export function chooseByEnter(event: KeyboardEvent<HTMLInputElement>) {
  if (event.key !== 'Enter') return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}
